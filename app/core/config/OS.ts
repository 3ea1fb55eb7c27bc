export const OS = Object.freeze({
  ANDROID: 'android',
  IOS: 'ios',
} as const);
