export const ContentType = Object.freeze({
  JSON: 'application/json',
} as const);
