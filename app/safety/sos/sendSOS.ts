import { type Sending, tellNotSent } from '../../components/dialogs/tellNotSent';
import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { isRecent } from '../../core/location/LocationService';
import { authorizationManager } from '../../core/network/authorizationManager';
import type { AppThunk } from '../../core/store/types';
import { dayjs, Time } from '../../core/utils/dayjs';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { sleep } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { countryPoints } from '../numbers/countryPoints.data';
import { sendSOSNotification, setSOSsentStatus, type SOSData } from '../state/sosReducer';
import { cancelTimer } from '../timer/sosTimerService';
import type { SOSLocationRequest } from '../types';
import { askAboutSOSLater, findLastSOS, forgetSOS, isSettledSince, keepSOS } from './keptSOS';
import { pauseMs } from './patience';
import { getSOSDeviceLocation, isLocated, maySearch } from './sosService';

interface Target {
  place: SOSLocationRequest;
  /** It is where the phone is, and not a country or where the phone was hours ago. */
  isHere: boolean;
}

/** A point in the country that the dialog shows. It lies on the phone: nobody waits for a search by name. */
const findCountry = ({ locationBySelectedCountry: country }: SOSData): Target | undefined => {
  const [latitude, longitude] = countryPoints[country?.countryCode?.toLowerCase() ?? ''] ?? [];
  return latitude === undefined || longitude === undefined
    ? undefined
    : { place: { latitude, longitude }, isHere: false };
};

/** Where help is to come to: the phone's position, which is looked for once more, else the country. */
const findTarget = (): AppThunk<Promise<Target | undefined>> => async (dispatch, getState) => {
  if (!isLocated(getState().sosReducer)) await dispatch(getSOSDeviceLocation());
  const { sosReducer: sos } = getState();
  return sos.position ? { place: sos.position, isHere: isRecent(sos.takenAt) } : findCountry(sos);
};

type Failure = Pick<Parameters<typeof tellNotSent>[0], 'session' | 'reason' | 'retry'> &
  Pick<Sending, 'outcome'>;

/** A gateway that has given up waiting knows no more than a phone without a reply. */
const gatewayFailures: readonly number[] = [502, 504];

const readFailure = (status: number | undefined, session: number): Failure => {
  if (!status || gatewayFailures.includes(status)) return { outcome: 'unknown', session };
  // The refusal has signed the person out. They hear of it all the same: it was their own alert.
  const isSignedOut = status === HttpStatusCode.UNAUTHORIZED;
  return { outcome: 'refused', session: isSignedOut ? authorizationManager.sessionNumber : session };
};

const isTaken = (status: number | undefined): boolean => !!status && status >= 200 && status < 300;

/** Returns what has gone wrong, or whether the alert names the place where the person is. */
const deliver = (): AppThunk<Promise<Failure | Pick<Target, 'isHere'>>> => async (dispatch) => {
  const session = authorizationManager.sessionNumber;
  const retry = () => void dispatch(doSendSOSNotification());
  const target = await dispatch(findTarget());
  if (!target) return { outcome: 'refused', session, reason: localeStrings.unknownLocationText, retry };
  const status = (await SOSServiceApi.sendSOSLocationApi(target.place))?.status;
  if (isTaken(status)) return target;
  const failure = readFailure(status, session);
  return { ...failure, retry: failure.session === session ? retry : undefined };
};

let presses = 0;

const searchMs = 10 * Time.minute;

/** The organisation knows only a country, or an old place: the position follows when the phone has found it. */
const sendPositionLater =
  (press: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const [session, end] = [authorizationManager.sessionNumber, Date.now() + searchMs];
    const isWanted = () => press === presses && session === authorizationManager.sessionNumber;
    while (isWanted() && Date.now() < end) {
      await sleep(pauseMs);
      const position = await dispatch(getSOSDeviceLocation());
      if (!position || !isLocated(getState().sosReducer) || !isWanted()) continue;
      if (!isTaken((await SOSServiceApi.sendSOSLocationApi(position))?.status)) continue;
      dispatch(sendSOSNotification(false));
      return showToast('success', localeStrings.SOSAlertSent);
    }
    if (isWanted()) dispatch(sendSOSNotification(false));
  };

/**
 * Alerts the organisation. It counts as sent only when the service says so; until then a running timer goes on, which
 * raises an SOS by itself.
 */
export const doSendSOSNotification = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  presses += 1;
  const [press, pressedAt] = [presses, Date.now()];
  dispatch(setSOSsentStatus(true));
  await keepSOS();
  const result = await dispatch(deliver());
  if ('outcome' in result) {
    if (press === presses) dispatch(setSOSsentStatus(false));
    if (isSettledSince(pressedAt)) return undefined;
    if (result.session !== authorizationManager.sessionNumber) return askAboutSOSLater();
    const { outcome, ...fate } = result;
    const sendings = [{ what: localeStrings.sosSliderText, outcome }];
    return dispatch(tellNotSent({ sendings, ...fate, onClosed: () => void forgetSOS() }));
  }
  const isPositionOwed = !result.isHere && maySearch(getState().sosReducer);
  dispatch(sendSOSNotification(isPositionOwed));
  showToast('success', localeStrings.SOSAlertSent);
  void forgetSOS();
  if (isPositionOwed) void dispatch(sendPositionLater(press));
  const { sosTimerReducer } = getState();
  if (sosTimerReducer.isRun) await dispatch(cancelTimer(sosTimerReducer));
  return undefined;
};

/** Asks about an SOS that the application was closed over, before anybody knew whether it had arrived. */
export const askAboutLastSOS = (): AppThunk<Promise<void>> => async (dispatch) => {
  const session = authorizationManager.sessionNumber;
  const sentAt = await findLastSOS();
  if (sentAt === undefined) return;
  dispatch(
    tellNotSent({
      sendings: [{ what: localeStrings.sosSliderText, outcome: 'unknown' }],
      session,
      reason: dayjs(sentAt).fromNow(),
      retry: () => void dispatch(doSendSOSNotification()),
      onClosed: () => void forgetSOS(),
    }),
  );
};

/**
 * Alerts the organisation and opens the dialer, which waits for nothing. Without a number it only alerts. While the alert
 * is on its way, and once the organisation has it, the numbers are only called.
 */
export const callForHelp =
  (number?: string): AppThunk =>
  (dispatch, getState) => {
    if (!getState().sosReducer.isSOSSent) void dispatch(doSendSOSNotification());
    if (number) GotoDialer(number);
  };
