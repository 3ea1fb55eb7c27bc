import { applicationInfo } from '../../platform/applicationInfo';

export interface AutomationProperties {
  accessible?: false;
  testID?: string;
  accessibilityLabel?: string;
}

/**
 * What makes a control findable for an automation driver.
 * `notAccessible` is for controls whose children must stay reachable one by one.
 */
export const testProperties = (name: string, notAccessible = false): AutomationProperties => {
  const id = name.replace(/[^A-Za-z0-9_]/g, '');
  const grouping = notAccessible ? { accessible: false as const } : {};
  if (applicationInfo.os === 'ios') return { ...grouping, testID: id };
  return { ...grouping, testID: `${applicationInfo.bundleId}:id/${id}`, accessibilityLabel: id };
};

/** Automation names of recurring buttons and of the settings rows, the same in every language. */
export const automationText = {
  OKText: 'OK',
  cancel: 'CANCEL',
  back: 'Back',
  goToSettings: 'GOTOSETTINGS',
  confirm: 'CONFIRM',
  _Confirm: 'Confirm',
  nextCapsText: 'NEXT',
  checkOutCapsText: 'CHECKOUT',
  discardText: 'DISCARD',
  appSettings: {
    general: 'General',
    support: 'Support',
    about: 'About',
    account: 'Account',
    language: 'Language',
    notifications: 'Notifications',
    location: 'Location',
    telephone: 'Telephone',
    email: 'Email',
    lbaToggle: 'LBAToggle',
    reportProblem: 'ReportProblem',
    appVersion: 'AppVersion',
    copyright: 'Copyright',
    privacy: 'Privacy',
    subscription: 'Subscription',
    cbeToggle: 'CBEToggle',
    measurement: 'Measurement',
    notificationRange: 'NotificationRange',
    weather: 'Weather',
    ghost: 'ghost',
    preciseLocation: 'preciseLocation',
    locationReporting: 'locationReporting',
  },
} as const;
