import { StorageKeys } from '../core/config/StorageKeys';
import type { Feature, Overlay } from '../core/Feature';
import { keep } from '../core/known/keptFacts';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { isSender } from '../core/session/sessionReducer';
import { currentStore } from '../core/store/currentStore';
import type { RootState } from '../core/store/types';
import { keyValueStorage } from '../platform/storage/keyValueStorage';
import {
  getContactsSuccess,
  panicAlertsRIReducer,
  panicEndedId,
  setPanicStatus,
} from './panic/panicAlertsRIReducer';
import { sosReducer } from './state/sosReducer';
import { sosTimerReducer } from './state/sosTimerReducer';

/** Also for people who sign in as recipients after their session on the console has ended: the service counts on. */
const restoreTimer = async (): Promise<void> => {
  const isRunning = await keyValueStorage.get(StorageKeys.VIZE_ZIDUV_TIMER);
  if (!isRunning && !(await keyValueStorage.get(StorageKeys.ENDED_TIMER))) return;
  const { showStoredTimer } = await import('./timer/sosTimerService');
  await currentStore.dispatch(showStoredTimer());
};

/**
 * A panic that somebody else has ended is kept until the person has read that: the next start asks for it, and tells them
 * again.
 */
const readKeptPanic = ({ modalReducer, panicAlertsRIReducer }: RootState): boolean | undefined =>
  modalReducer.uiModals.some(({ id }) => id === panicEndedId) || panicAlertsRIReducer.isPanic;

const reducers = { sosReducer, sosTimerReducer, panicAlertsRIReducer };

const overlays: readonly Overlay[] = [
  {
    place: 'cover',
    // A timer runs on when the sender's session has ended.
    isShown: (state) => isSender(state) || state.sosTimerReducer.isRun,
    load: () => import('./timer/TimerKeeper').then((m) => m.TimerKeeper),
  },
  {
    place: 'cover',
    isShown: (state) => state.sosTimerReducer.isRun || state.sosReducer.isVizeZiduvWarning,
    load: () => import('./timer/VizeZiduv').then((m) => m.VizeZiduv),
  },
  {
    place: 'cover',
    isShown: ({ sosReducer }) => sosReducer.isSOSModalVisible,
    stays: true,
    // Fetched with the card, so that a swipe doesn't wait for code.
    load: () => import('./sos/SOSCardView').then((m) => m.SOSDialog),
  },
  {
    place: 'banner',
    isShown: (state) => state.featuresReducer.isRIPanicNumber && state.panicAlertsRIReducer.isPanic === true,
    load: () => import('./banner/SOSPanicBanner').then((m) => m.SOSPanicBanner),
  },
  {
    place: 'banner',
    isShown: ({ sosTimerReducer: timer, panicAlertsRIReducer: { isPanic }, featuresReducer }) =>
      timer.isRun && !(isPanic && featuresReducer.isRIPanicNumber),
    load: () => import('./banner/SOSTimerBanner').then((m) => m.SOSTimerBanner),
  },
];

export const safetyScreens = defineScreens({
  SOSCountryCode: {
    side: 'both',
    load: () => import('./country/SOSCountryCodeScreen').then((m) => m.SOSCountryCodeScreen),
  },
  SOS: { side: 'signedIn', load: () => import('./sos/SOSScreen').then((m) => m.SOSScreen) },
  SOSTimer: { side: 'signedIn', load: () => import('./timer/SOSTimerScreen').then((m) => m.SOSTimerScreen) },
});

export const safetyFeature: Feature<typeof reducers> = {
  reducers,
  overlays,
  ports: { restoreTimer },
  kept: {
    isPanic: keep({ read: readKeptPanic, restore: setPanicStatus }),
    emergencyContacts: keep({
      read: (state) => state.panicAlertsRIReducer.contactsList,
      restore: getContactsSuccess,
    }),
  },
  sent: {
    sos: () => import('./sos/sendSOS').then((m) => m.sosWork),
    panic: () => import('./panic/panicWork').then((m) => m.panicWork),
    panicPlace: () => import('./panic/panicPlaceWork').then((m) => m.panicPlaceWork),
    safe: () => import('./panic/safeWork').then((m) => m.safeWork),
    startTimer: () => import('./timer/timerWork').then((m) => m.startTimerWork),
    stopTimer: () => import('./timer/timerWork').then((m) => m.stopTimerWork),
  },
};
