import { toasts } from '../../components/toast/toasts';
import { StorageKeys } from '../../core/config/StorageKeys';
import { keptFacts } from '../../core/known/keptFacts';
import { setupLocationTracking } from '../../core/location/setupLocationTracking';
import { authorizationManager } from '../../core/network/authorizationManager';
import { clearTray, setBadgeCount } from '../../core/notifications/localNotificationSchedule';
import { ports } from '../../core/ports';
import { change } from '../../core/sent/keepSent';
import { session } from '../../core/session/session';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { attemptEach } from '../../core/utils/attempt';
import { cookies } from '../../platform/storage/cookies';
import { files } from '../../platform/storage/files';
import { secureStorage } from '../../platform/storage/secureStorage';
import { endSOSTimer } from '../../safety/shared/endSOSTimer';
import { forgetRequestedCode } from '../code/requestedCode';
import { portalsToRemember, resumeLeavingPortals } from '../portal/leavePortals';
import { noteSignOut, reportSignOuts } from '../session/reportSignOuts';
import { clearGlobalSessionTimeout } from '../session/sessionTimers';
import { getAccountList } from './enterAccount';
import { leaveTimer, showSessionTimeoutDialog } from './loginReducer';

/** What was sent or begun stays with its account, as long as that is one of the person who is signed in now. */
const forgetStrangers = async (): Promise<void> => {
  const { current } = session;
  if (current.who === 'nobody') return;
  const own = [current.account.id, ...((await getAccountList()) ?? []).map(({ profile }) => profile.id)];
  const isStrange = ({ accountId }: { accountId: string }): boolean => !own.includes(accountId);
  await currentStore.dispatch(change((all) => all.filter((sent) => !isStrange(sent))));
  await ports.forgetDraft(isStrange);
};

/** What the services have said of the person, and what they were told of this phone. */
const forgetFacts = async (): Promise<void> => {
  if (session.current.who !== 'nobody') return;
  await keptFacts.forget();
  await secureStorage.remove(StorageKeys.TOLD_PHONE);
};

/**
 * Takes off the phone what it holds for the last person: alerts that wait for an area, the tray, a running timer, and what
 * was told of them.
 */
export const forgetLastPerson = (): Promise<void> =>
  attemptEach('LOGOUT', [
    () => toasts.current.set(undefined),
    forgetFacts,
    forgetRequestedCode,
    () => ports.clearGeofences(),
    clearTray,
    endSOSTimer,
    forgetStrangers,
  ]);

/**
 * Signs the person out. Where it leads is up to the caller. A session that has expired isn't the person's wish: their
 * alerts go on coming and wait for them, as what they have sent does in any case. Somebody else's sign-in takes it away.
 */
export const logout =
  ({ hasExpired = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { sosTimerReducer, panicAlertsRIReducer } = getState();
    const isAtPortal = authorizationManager.jwtToken !== undefined;
    await attemptEach('LOGOUT', [
      noteSignOut,
      () =>
        dispatch(
          leaveTimer(sosTimerReducer.isRun ? sosTimerReducer : undefined, panicAlertsRIReducer.isPanic),
        ),
      () => dispatch(showSessionTimeoutDialog(false)),
      () => session.leave(!hasExpired, isAtPortal ? portalsToRemember(getState()) : undefined),
      () => files.close(),
      () => setupLocationTracking(false),
      () => setBadgeCount(0),
      clearGlobalSessionTimeout,
      // The portals know by their cookies whose session they are to end: theirs go when that is done.
      () => (isAtPortal ? dispatch(resumeLeavingPortals()) : cookies.clearAll()),
    ]);
    // Nobody waits for the service: the phone has forgotten the session, and goes on telling until it is heard.
    void reportSignOuts();
  };
