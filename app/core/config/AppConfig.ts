import { Brand } from './Brand';
import type { BrandWord } from './brandWords';
import { deploymentSettings } from './deploymentSettings';
import { Environment } from './Environment';
import { getAppId } from './getAppId';
import { isIOS } from './isIOS';
import { UserAgent } from './UserAgent';

interface RuntimeConfig {
  AppId: string;
  readonly RuntimeUserAgent: UserAgent;
  readonly IsDeviceJailBroken: boolean;
  readonly DevBuild: boolean;
  /** Used when none is stored; it doesn't follow the environment in force. */
  readonly CurrentEnvironment: Environment;
  readonly isIOS: boolean;
  Brand: BrandWord | undefined;
}

/** Facts of the running application. Every brand test reads `AppConfig.Brand`. */
export const AppConfig: RuntimeConfig = {
  AppId: getAppId(false),
  RuntimeUserAgent: isIOS ? UserAgent.iPhone : UserAgent.Android,
  IsDeviceJailBroken: false,
  DevBuild: deploymentSettings.devBuild,
  CurrentEnvironment: Environment.Prod,
  isIOS,
  Brand,
};
