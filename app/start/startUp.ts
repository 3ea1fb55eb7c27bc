import { loadPerson } from '../auth/shared/goHome';
import { followKnown } from '../core/known/learn';
import { onSecondChance } from '../core/known/onSecondChance';
import { appStateManager } from '../core/lifecycle/appStateManager';
import { followers } from '../core/lifecycle/followers';
import { untilPhoneIsRead } from '../core/lifecycle/phoneFacts';
import { devicePermissionManager } from '../core/location/devicePermissionManager';
import { connectionManager } from '../core/network/connectionManager';
import { ports } from '../core/ports';
import { followSent, resumeSent } from '../core/sent/resumeSent';
import { isSignedIn } from '../core/session/sessionReducer';
import { currentStore } from '../core/store/currentStore';
import type { RootState } from '../core/store/types';
import { untilState } from '../core/store/untilState';
import { attempt } from '../core/utils/attempt';
import { followClock } from '../core/utils/clock';
import { log } from '../core/utils/log';
import { sleep } from '../core/utils/withTimeout';
import { followHelp } from '../safety/shared/followHelp';
import type { Beginning } from '../shell/RootNavigator';
import { followTickets } from '../travel/shared/followTickets';
import { chooseFirstScreen, fetchFirstCode } from './firstScreen';
import { keepVersion } from './restorePhone';
import { setAppStoreVersions } from './setAppStoreVersions';
import { installTimerWrapper } from './timerWrapper';

const step = (name: string, work: () => unknown): Promise<boolean> => attempt(`START-UP: ${name}`, work);

const isNetworkReported = ({ networkReducer }: RootState): boolean =>
  networkReducer.isConnected !== undefined;
const isOnline = ({ networkReducer }: RootState): boolean => networkReducer.isConnected !== false;

/** What the person has come for: the alert that was tapped, or the newest ones. Signed out, nobody waits for any. */
const hasContent = (state: RootState): boolean =>
  !isSignedIn(state) ||
  Boolean(state.alertDetailReducer.alertDetail) ||
  state.knownReducer.organisationAlerts?.isKnown === true ||
  state.knownReducer.communityEvents?.isKnown === true;

const tellSignOuts = (): void => void step('sign-outs', () => ports.reportSignOuts());
const followSignOuts = (): void => {
  tellSignOuts();
  followers.add(onSecondChance(tellSignOuts));
};

/** The longest wait for a phone that doesn't tell of its network, and for services that don't answer. */
const reportMs = 500;
const contentMs = 3000;
/** Until the content is drawn. */
const settleMs = 200;

/**
 * Everything from the launch on, in this order. A step that fails is logged, and the next one runs. It runs again in the
 * same process when the phone has closed the screens alone; `followers.begin` has what runs on meanwhile.
 * `draw` shows the first screen.
 */
export const startUp = async (draw: (beginning: Beginning) => void): Promise<void> => {
  const { dispatch, getState } = currentStore;
  installTimerWrapper();
  followers.begin(connectionManager.subscribe);

  const code = step('code', fetchFirstCode);
  const network = step('network', () => untilState(isNetworkReported, reportMs));
  // Whatever comes from now on waits for what lies on the phone.
  await step('push listeners', () => followers.begin(ports.subscribeNotifications));
  await untilPhoneIsRead();
  await step('version', keepVersion);
  await Promise.all([code, network]);

  draw(await chooseFirstScreen());
  // The clock stands first: whatever a return brings is read by the one of where the phone is.
  followers.begin(followClock, followTickets, appStateManager.subscribe, followSent, followHelp, followKnown);
  if (isSignedIn(getState())) void step('SOS timer', () => ports.restoreTimer());

  // What nobody waits for. It leaves phone and network to the first screen, and begins with the first network.
  await untilState(isOnline);
  await untilState(hasContent, contentMs);
  await sleep(settleMs);
  followers.begin(followSignOuts);
  await step('push token', () => devicePermissionManager.getNotificationPermissions());
  // Until then the person may do what they could at the last start.
  if (isSignedIn(getState())) await step('features', () => ports.checkPermissions());
  if (isSignedIn(getState())) await step('person', () => dispatch(loadPerson()));
  if (isSignedIn(getState())) void step('what was sent', () => dispatch(resumeSent()));
  await step('store version', setAppStoreVersions);
  log('START-UP', 'done');
};
