import { AppConfig, BundleId } from '../../core/config/AppConfig';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { screenReader } from '../../platform/device/screenReader';

export interface AutomationProperties {
  accessible?: false;
  testID?: string;
  accessibilityLabel?: string;
}

interface Options {
  /** For controls whose parts an automation driver must reach one by one. */
  isGroup?: boolean;
  /** What a screen reader says, for a control without a text of its own. */
  label?: string;
}

/** People who use the application by their voice, or have it read to them from now on, need to hear what things are. */
const isForDriver = (): boolean => AppConfig.DevBuild && !screenReader.isOn;

/**
 * What makes a control findable for an automation driver, and readable for a screen reader. In development builds for
 * Android the label is the id, too: some drivers look there. In releases they find the `testID` as the resource's id.
 * True stands for `isGroup`.
 */
export const testProperties = (name: string, options: boolean | Options = false): AutomationProperties => {
  const { isGroup, label } = typeof options === 'object' ? options : { isGroup: options, label: undefined };
  const id = name.replace(/[^A-Za-z0-9_]/g, '');
  // Drivers look at the parts of a control, a screen reader at the whole with its role and state.
  const grouping = isGroup && isForDriver() ? { accessible: false as const } : {};
  const spoken = label ? { accessibilityLabel: label } : {};
  if (applicationInfo.os === 'ios') return { ...grouping, ...spoken, testID: id };
  return {
    ...grouping,
    testID: `${BundleId}:id/${id}`,
    ...(isForDriver() ? { accessibilityLabel: id } : spoken),
  };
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
