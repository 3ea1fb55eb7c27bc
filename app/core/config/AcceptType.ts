export const AcceptType = Object.freeze({
  JSON: 'application/json',
} as const);
