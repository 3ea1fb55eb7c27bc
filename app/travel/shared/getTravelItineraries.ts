import { globalBaseUrls } from '../../core/config/HostUrl';
import { RelativePathUrl } from '../../core/config/RelativePathUrl';
import { learn } from '../../core/known/learn';
import { mobileServiceClientNoLogout } from '../../core/network/client';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { dayjs } from '../../core/utils/dayjs';
import { list, numeric, type Read, record, text } from '../../core/utils/readers';
import { findRIAccount } from '../state/findRIAccount';
import { loadZones } from '../time/placeClock';
import type { RIFlight, RIHotelStay, RIItinerary } from '../types';
import { isComing } from './itineraryValues';
import { setRITravelItineraries } from './travelRIReducer';

/** From yesterday until thirty days from now. */
const getDefaultParams = (): string => {
  const start = dayjs().subtract(1, 'day').startOf('day').unix();
  return `time_start=${start}&time_end=${dayjs().add(30, 'day').unix()}`;
};

/** Of two times one stands for the other; a part without any has no place in the order of time. */
const readFlight: Read<RIFlight> = (body) => {
  const flight = record<Partial<RIFlight>>({}, { departure_ts: numeric, arrival_ts: numeric })(body);
  const { departure_ts = flight?.arrival_ts, arrival_ts = flight?.departure_ts } = flight ?? {};
  return departure_ts && arrival_ts ? { ...flight, departure_ts, arrival_ts } : undefined;
};

const readStay: Read<RIHotelStay> = (body) => {
  const stay = record<RIHotelStay>({}, { id: text, start_ts: numeric, end_ts: numeric })(body);
  const { start_ts = stay?.end_ts, end_ts = stay?.start_ts } = stay ?? {};
  return stay && start_ts && end_ts ? { ...stay, start_ts, end_ts } : undefined;
};

const readTrip = record<RIItinerary>({ id: text, flights: list(readFlight), hotel_stays: list(readStay) });

/**
 * Loads the trips that the organisation's travel agency has booked. Returns whether somebody has answered; without an answer
 * the list stays as it was.
 */
export const getTravelItineraries =
  (accountId: string, query?: string): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    dispatch(
      learn('agencyTrips', async (isNewest) => {
        const account = accountId || (await dispatch(findRIAccount()));
        // Without an account nothing has been booked.
        if (!account) return account !== undefined;
        const path = joinPath('/accounts', account) + RelativePathUrl.RIGetTravelItineraries;
        const service = mobileServiceClientNoLogout(
          `${globalBaseUrls.currentRiskIntelligenceApiEnvironment}/beacon/1`,
          { tokenType: 'rivoToken' },
        );
        const reply = await service.get(`${path}?${query ?? getDefaultParams()}`, list(readTrip));
        if (reply.fate === 'taken' && reply.data.length > 0) await loadZones();
        if (reply.fate === 'taken' && isNewest()) {
          // The service counts in days. Of days that were chosen, everything is wanted.
          dispatch(setRITravelItineraries(query ? reply.data : reply.data.filter(isComing)));
        }
        return reply.fate === 'taken';
      }),
    );
