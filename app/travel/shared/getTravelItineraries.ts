import { globalBaseUrls } from '../../core/config/HostUrl';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { withoutNulls } from '../../core/utils/readRecord';
import type { RIItinerary } from '../types';
import { setRITravelItineraries } from './travelRIReducer';

/** From yesterday until thirty days from now. */
export const getDefaultParams = (): string => {
  const start = dayjs().subtract(1, 'day').startOf('day').unix();
  return `time_start=${start}&time_end=${dayjs().add(30, 'day').unix()}`;
};

/**
 * A service leaves out what it doesn't know, or sends null for it. Of two times one stands for the other; a part without any
 * has no place in the order of time.
 */
const complete = (sent: RIItinerary): RIItinerary => ({
  ...sent,
  flights: (sent.flights ?? [])
    .filter(({ departure_ts, arrival_ts }) => departure_ts ?? arrival_ts)
    .map((flight) => ({
      ...flight,
      departure_ts: flight.departure_ts ?? flight.arrival_ts,
      arrival_ts: flight.arrival_ts ?? flight.departure_ts,
    })),
  hotel_stays: (sent.hotel_stays ?? [])
    .filter(({ start_ts, end_ts }) => start_ts ?? end_ts)
    .map((stay) => ({
      ...stay,
      start_ts: stay.start_ts ?? stay.end_ts,
      end_ts: stay.end_ts ?? stay.start_ts,
    })),
});

let latest = 0;

/**
 * Loads the trips that the organisation's travel agency has booked. Returns whether that worked; after a failure
 * the list stays as it was.
 */
export const getTravelItineraries =
  (accountId: string, query = getDefaultParams()): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!accountId) return true;
    latest += 1;
    const turn = latest;
    const path = joinPath('/accounts', accountId) + RelativePathUrl.RIGetTravelItineraries;
    const service = mobileServiceClientNoLogout(
      `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/1`,
      { tokenType: 'rivoToken' },
    );
    const reply = await service.get<RIItinerary[]>(`${path}?${query}`);
    const isLoaded = reply?.status === HttpStatusCode.SUCCESS && Array.isArray(reply.data);
    if (isLoaded && turn === latest)
      dispatch(setRITravelItineraries(withoutNulls(reply.data ?? []).map(complete)));
    return isLoaded;
  };
