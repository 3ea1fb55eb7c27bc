import { showToast } from '../../components/toast/toasts';
import { type HelpPlace, isExact, tellBetterPlaces } from '../../core/location/helpPlace';
import { isRecent, LocationService } from '../../core/location/LocationService';
import { noteSent, send } from '../../core/sent/sent';
import type { Fate, SentWork } from '../../core/sent/types';
import type { AppThunk } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { within } from '../../core/utils/withTimeout';
import { localeStrings } from '../../localization/localeStrings';
import { mayWantPanic } from '../../risk-intelligence/shared/findPanicNumber';
import { needsHelp, senRIResponse } from '../../risk-intelligence/shared/senRIResponse';
import { SOSServiceApi } from '../api/SOSServiceApi';
import { describePlace } from './describePlace';
import { findCall, findHelpPlace } from './readSOS';
import { getSOSPlace } from './sosService';

const alertOrganisation = async ({ position }: HelpPlace) =>
  (await SOSServiceApi.sendSOSLocationApi(position)).fate;

/** The phone's place, which is looked for once more unless it has just been found; else the country. */
const findPlace =
  (then: HelpPlace | undefined): AppThunk<Promise<HelpPlace | undefined>> =>
  async (_dispatch, getState) => {
    const { phone } = getState().geoLocationReducer;
    if (!isRecent(phone?.takenAt, Time.minute)) await within(LocationService.getPosition());
    return findHelpPlace(getState(), then);
  };

export const sosWork: SentWork<'sos'> = {
  send:
    ({ id, content }) =>
    async (dispatch) => {
      const place = await dispatch(findPlace(content.place));
      if (!place) return { fate: 'refused', reason: localeStrings.unknownLocationText };
      await dispatch(noteSent<'sos'>(id, { content: { place } }));
      const fate = await alertOrganisation(place);
      if (fate === 'taken') showToast('success', localeStrings.SOSAlertSent);
      return { fate, isOwed: fate === 'taken' && !isExact(place) };
    },
  /** The organisation knows only a country, an old place or a district: the exact one follows when the phone has found it. */
  goOn: (sent) => async (dispatch) => {
    if (sent.fate !== 'taken') return { fate: 'unknown' };
    const tell = async (place: HelpPlace) => {
      if ((await alertOrganisation(place)) !== 'taken') return undefined;
      const told = { ...place, address: await within(getSOSPlace(place.position)) };
      showToast(
        'success',
        `${localeStrings.SOSAlertSent}: ${describePlace(told).filter(Boolean).join(', ')}`,
      );
      return told;
    };
    return dispatch(tellBetterPlaces(sent, tell));
  },
};

/**
 * Alerts the organisation. It counts as sent only when the service says so; until then a running timer goes on, which
 * raises an SOS by itself.
 */
export const doSendSOSNotification = (): AppThunk<Promise<Fate>> => (dispatch, getState) => {
  const content = { place: findHelpPlace(getState()) };
  const what = localeStrings.sosSliderText;
  return dispatch(send('sos', { what, content, subject: 'sos', isUrgent: true }));
};

/**
 * Alerts the organisation and opens the dialer, which waits for nothing. Without a number it only alerts. While the alert
 * is on its way, and once the organisation has it, the numbers are only called.
 */
export const callForHelp =
  (number?: string): AppThunk =>
  (dispatch, getState) => {
    if (!findCall(getState(), 'sos')) {
      void dispatch(doSendSOSNotification());
      if (mayWantPanic(getState())) void dispatch(senRIResponse(needsHelp));
    }
    if (number) GotoDialer(number);
  };
