import { applicationInfo } from '../../platform/device/applicationInfo';
import { type BrandWord, brandWords, Constants, OS } from './Constants';
import { Environment } from './Environment';

const brandsByIdentifier: Readonly<Record<string, BrandWord>> = Object.freeze({
  'com.halvern.alerting': brandWords.HALVERN,
  'com.halvern.ardenix': brandWords.ARDENIX,
  'com.halvern.farovia': brandWords.FAROVIA,
});

export const getBrand = (identifier: string): BrandWord | undefined =>
  Object.hasOwn(brandsByIdentifier, identifier) ? brandsByIdentifier[identifier] : undefined;

/** The application identifier of this build. */
export const BundleId = applicationInfo.bundleId;

export const isIOS = applicationInfo.os === OS.IOS;

/** The application id that the mobile service knows; the environment Stack has ids of its own. */
export const getAppId = (isStack: boolean): string => {
  if (isIOS) return isStack ? Constants.IOS_APP_ID_STACK : Constants.IOS_APP_ID;
  return isStack ? Constants.ANDROID_APP_ID_STACK : Constants.ANDROID_APP_ID;
};

const UserAgent = Object.freeze({
  iPhone: 'iPhone',
  Android: 'Android',
} as const);
type UserAgent = (typeof UserAgent)[keyof typeof UserAgent];

interface RuntimeConfig {
  AppId: string;
  readonly RuntimeUserAgent: UserAgent;
  readonly IsDeviceJailBroken: boolean;
  /** Offers the developer menu and heeds its switches. */
  readonly DevBuild: boolean;
  /** Used when none is stored; it doesn't follow the environment in force. */
  readonly CurrentEnvironment: Environment;
  readonly isIOS: boolean;
  /** None for an unknown application identifier. */
  Brand: BrandWord | undefined;
}

/** Facts of the running application. `featureManager` says which brand it is. */
export const AppConfig: RuntimeConfig = {
  AppId: getAppId(false),
  RuntimeUserAgent: isIOS ? UserAgent.iPhone : UserAgent.Android,
  IsDeviceJailBroken: false,
  DevBuild: __DEV__,
  CurrentEnvironment: Environment.Prod,
  isIOS,
  Brand: getBrand(BundleId),
};

const names: Readonly<Record<string, string>> = Object.freeze({
  [brandWords.HALVERN]: 'Halvern',
  [brandWords.ARDENIX]: 'Ardenix',
  [brandWords.FAROVIA]: 'Farovia',
});

export const getApplicationName = (brand: string | undefined): string | undefined =>
  brand !== undefined && Object.hasOwn(names, brand) ? names[brand] : undefined;
