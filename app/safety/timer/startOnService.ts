import type { Sending } from '../../components/dialogs/tellNotSent';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { isRecent } from '../../core/location/LocationService';
import type { AppThunk } from '../../core/store/types';
import { dayjs, Time } from '../../core/utils/dayjs';
import { localeStrings } from '../../localization/localeStrings';
import type { Coordinates } from '../../platform/location/position.types';
import { VizeZiduvApiService } from '../api/SOSServiceApi';
import { getSOSDeviceLocation } from '../sos/sosService';
import type { EventTimer, RecentTimer } from '../types';
import { getActiveTimers } from './getActiveTimers';

const serviceTime = 'YYYY-MM-DDTHH:mm:ss';

/** The service hears of a newer position every few minutes: until then the last one will do, unless it is older. */
const oldestMs = Time.hour;

const findPosition = (): AppThunk<Promise<Coordinates | null>> => async (dispatch, getState) => {
  const position = await dispatch(getSOSDeviceLocation());
  return isRecent(getState().sosReducer.takenAt, oldestMs) ? position : null;
};

const describeStart = ({ hour, minute }: RecentTimer, alertId: string, position: Coordinates) => {
  const start = dayjs();
  return {
    SavedIncidentAlertId: alertId,
    TimeStampStart: start.format(serviceTime),
    TimeStampEnd: start.add(hour, 'hour').add(minute, 'minute').format(serviceTime),
    Latitude: position.latitude,
    Longitude: position.longitude,
    TimeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    EventTimerType: 1,
  };
};

type Started = { timer: EventTimer; alertId: string } | (Pick<Sending, 'outcome'> & { reason?: string });

/** Starts a timer on the service. When the answer is lost, or a gateway has given up waiting for it, the list of those that run may still have it. */
export const startOnService =
  (time: RecentTimer): AppThunk<Promise<Started>> =>
  async (dispatch) => {
    const locating = dispatch(findPosition());
    const alertId = (await VizeZiduvApiService.getNotificationUUID())?.data?.notificationUUID;
    if (!alertId) return { outcome: 'refused' };
    const position = await locating;
    if (!position) return { outcome: 'refused', reason: localeStrings.locationNotDetectedText };
    const request = describeStart(time, alertId, position);
    const reply = await VizeZiduvApiService.startTimer(request);
    if (reply && reply.status < HttpStatusCode.INTERNAL_SERVER_ERROR) {
      const timer = reply.data?.result?.eventTimer;
      return timer ? { timer, alertId } : { outcome: 'refused' };
    }
    const running = await getActiveTimers();
    const timer = running?.find(({ timeStampEnd }) => timeStampEnd === request.TimeStampEnd);
    return timer ? { timer, alertId } : { outcome: running ? 'refused' : 'unknown' };
  };
