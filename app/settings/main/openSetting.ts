import { showToast } from '../../components/toast/toasts';
import { isIOS } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { ExternalLinks } from '../../core/config/deploymentSettings';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { featureManager } from '../../core/store/featureManager';
import { localeStrings } from '../../localization/localeStrings';
import { deviceSettings } from '../../platform/device/deviceSettings';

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

const openPage = (address: string, title: string): void =>
  navigation.navigate(screenNames.SettingWeb, {
    [Constants.URL_KEY]: address,
    [Constants.TITLE_KEY]: title,
  });

const openCopyright = (): void => {
  const title = localeStrings.termsAndConditionsText;
  const filePath = ExternalLinks.VynTermsAndConditions;
  return featureManager.IsVynApp
    ? navigation.navigate(screenNames.ViewView, { title, fileType: 'pdf', filePath })
    : openPage(ExternalLinks.CopyRight, localeStrings.copyrightNoticeText);
};

const openPrivacy = (): void =>
  featureManager.IsVynApp
    ? openPage(ExternalLinks.VynPrivacyPolicy, localeStrings.privacyPolicyText)
    : openPage(ExternalLinks.Privacy, localeStrings.privacyTermsText);

const ways: Partial<Record<SettingType, () => void | Promise<void>>> = {
  [SettingType.Account]: () => navigation.navigate(screenNames.SwitchAccount),
  [SettingType.Language]: () => navigation.navigate(screenNames.LanguageCode),
  [SettingType.Notification]: () =>
    isIOS ? deviceSettings.openApplicationSettings() : deviceSettings.openNotificationSettings(),
  [SettingType.Location]: () => deviceSettings.openApplicationSettings(),
  [SettingType.Report]: () => navigation.navigate(screenNames.ReportProblem),
  [SettingType.Copyright]: openCopyright,
  [SettingType.Privacy]: openPrivacy,
};

/** Leads from a row to what it is about: a screen, a page, or the phone's own settings. */
export const openSetting = (setting: SettingType): void =>
  void Promise.resolve(ways[setting]?.()).catch(() => showToast('error', localeStrings.genericErrorMessage));
