/** Rows of the settings screen. */
export const SettingType = Object.freeze({
  Account: 0,
  Language: 1,
  Notification: 2,
  Location: 3,
  SupportCenter: 4,
  Report: 5,
  AppVersion: 6,
  Product: 7,
  Copyright: 8,
  Privacy: 9,
  Sound: 10,
} as const);
export type SettingType = (typeof SettingType)[keyof typeof SettingType];
