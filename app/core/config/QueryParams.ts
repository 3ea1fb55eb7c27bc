export const QueryParams = Object.freeze({
  JailBroken: 'jailbroken',
} as const);
