import { type Sending, tellNotSent } from '../../components/dialogs/tellNotSent';
import { showToast } from '../../components/toast/toasts';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { authorizationManager } from '../../core/network/authorizationManager';
import { geoManager } from '../../core/places/CheckInApiService';
import type { AppThunk } from '../../core/store/types';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { withTimeout } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { sendSOSNotification, setSOSsentStatus } from '../state/sosReducer';
import { cancelTimer } from '../timer/sosTimerService';
import type { SOSLocationRequest } from '../types';
import { patienceMs } from './sosService';

/** The place service may know a country by its English name only. */
const geocodeCountry = async (names: (string | undefined)[]): Promise<SOSLocationRequest | undefined> => {
  for (const name of names) {
    const place = name ? await geoManager.geocodeAddress(name) : null;
    if (place) return { latitude: place.lat, longitude: place.lng };
  }
  return undefined;
};

/** Where help is to come to: the phone's position, else the country that the dialog shows. */
const findTarget = (): AppThunk<Promise<SOSLocationRequest | undefined>> => async (_dispatch, getState) => {
  const { position, locationBySelectedCountry, emergencyList } = getState().sosReducer;
  if (position) return position;
  const names = locationBySelectedCountry
    ? [locationBySelectedCountry.country, emergencyList?.[0]?.name]
    : [];
  return withTimeout(geocodeCountry(names), patienceMs).catch(() => undefined);
};

type Failure = Pick<Parameters<typeof tellNotSent>[0], 'session' | 'reason' | 'retry'> &
  Pick<Sending, 'outcome'>;

const readFailure = (status: number | undefined, session: number): Failure => {
  if (!status) return { outcome: 'unknown', session };
  // The refusal has signed the person out. They hear of it all the same: it was their own alert.
  const isSignedOut = status === HttpStatusCode.UNAUTHORIZED;
  return { outcome: 'refused', session: isSignedOut ? authorizationManager.sessionNumber : session };
};

const deliver = (): AppThunk<Promise<Failure | undefined>> => async (dispatch) => {
  const session = authorizationManager.sessionNumber;
  const target = await dispatch(findTarget());
  if (!target) return { outcome: 'refused', session, reason: localeStrings.unknownLocationText };
  const status = (await SOSServiceApi.sendSOSLocationApi(target))?.status;
  if (status && status >= 200 && status < 300) return undefined;
  const failure = readFailure(status, session);
  const isSamePerson = failure.session === session;
  return { ...failure, retry: isSamePerson ? () => void dispatch(doSendSOSNotification()) : undefined };
};

let presses = 0;

/**
 * Alerts the organisation. It counts as sent only when the service says so; until then a running timer goes on, which
 * raises an SOS by itself.
 */
export const doSendSOSNotification = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  presses += 1;
  const press = presses;
  dispatch(setSOSsentStatus(true));
  const failure = await dispatch(deliver());
  if (failure) {
    if (press === presses) dispatch(setSOSsentStatus(false));
    const { outcome, ...fate } = failure;
    return dispatch(tellNotSent({ sendings: [{ what: localeStrings.sosSliderText, outcome }], ...fate }));
  }
  dispatch(sendSOSNotification());
  showToast('success', localeStrings.SOSAlertSent);
  const { sosTimerReducer } = getState();
  if (sosTimerReducer.isRun) await dispatch(cancelTimer(sosTimerReducer));
  return undefined;
};

/** Alerts the organisation and opens the dialer, which waits for nothing. Without a number it only alerts. */
export const callForHelp =
  (number?: string): AppThunk =>
  (dispatch) => {
    void dispatch(doSendSOSNotification());
    if (number) GotoDialer(number);
  };
