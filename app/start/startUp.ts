import { setEnvironmentUrls } from '../core/config/setEnvironmentUrls';
import { devicePermissionManager } from '../core/managers/devicePermissionManager';
import type { Beginning } from '../core/navigation/RootNavigator';
import { authorizationManager } from '../core/network/authorizationManager';
import { ports } from '../core/ports';
import { restoreSettings, restoreUsersSettings } from '../core/settings/restoreSettings';
import { currentStore } from '../core/store/currentStore';
import { loadPermissions } from '../core/store/loadPermissions';
import type { RootState } from '../core/store/types';
import { untilState } from '../core/store/untilState';
import { attempt } from '../core/utils/attempt';
import { sleep } from '../core/utils/withTimeout';
import { getLanguageCodes } from '../localization/getLanguageCodes';
import { applicationInfo } from '../platform/applicationInfo';
import { chooseFirstScreen, fetchFirstCode } from './firstScreen';
import { restoreLanguage, restoreRights, restoreTraveller, restoreVersion } from './restorePhone';
import { setAppStoreVersions } from './setAppStoreVersions';

const step = (name: string, work: () => unknown): Promise<boolean> => attempt(`START-UP: ${name}`, work);

const isNetworkReported = ({ networkReducer }: RootState): boolean =>
  networkReducer.isConnected !== undefined;
const isOnline = ({ networkReducer }: RootState): boolean => networkReducer.isConnected !== false;

/** What the person has come for: the alert that was tapped, or the newest ones. */
const hasContent = ({ alertDetailReducer, alertListReducer }: RootState): boolean =>
  Boolean(alertDetailReducer.alertDetail) || alertListReducer.alerts.length > 0;

/** The longest wait for a phone that doesn't tell of its network, and for services that don't answer. */
const reportMs = 500;
const contentMs = 3000;
/** Until it is drawn. */
const settleMs = 200;

/**
 * Everything from the launch on, in this order. A step that fails is logged, and the next one runs.
 * `draw` shows the first screen.
 */
export const startUp = async (draw: (beginning: Beginning) => void): Promise<void> => {
  const { dispatch, getState } = currentStore;
  await step('push listeners', () => ports.subscribeNotifications());

  // What lies on the phone. Nothing of it waits for a network.
  const slowReads = [
    step('tokens', () => authorizationManager.restoreStorage()),
    step('code', fetchFirstCode),
    step('network', () => untilState(isNetworkReported, reportMs)),
  ];
  await step('base addresses', setEnvironmentUrls);
  await step('version', restoreVersion);
  await step('languages', () => dispatch(getLanguageCodes()));
  await step('language', restoreLanguage);
  await step('settings', () => dispatch(restoreSettings()));
  await step('rights of the last start', restoreRights);
  await step('traveller', restoreTraveller);
  await Promise.all(slowReads);

  draw(await chooseFirstScreen());

  // Nobody waits for the rest: it leaves the phone and the network to what is on the screen.
  await untilState(hasContent, contentMs);
  await sleep(settleMs);
  void step('sign-outs', () => ports.reportSignOuts());
  await step('push token', () => devicePermissionManager.getNotificationPermissions());
  await step('user agent', async () => ports.setUserAgent(await applicationInfo.webUserAgent()));
  if (getState().loginReducer.isLoggedIn) {
    await untilState(isOnline);
    await step('menu permissions', () => dispatch(loadPermissions()));
    await step('features', () => ports.checkPermissions());
    if (authorizationManager.jwtToken) await step('risk intelligence', () => dispatch(ports.getProfileRI()));
    await step('personal settings', () => dispatch(restoreUsersSettings()));
  }
  await step('store version', setAppStoreVersions);
};
