import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { ApiResult } from '../../core/network/HttpClient.types';
import type { AppThunk } from '../../core/store/types';
import { readServiceTime } from '../../core/utils/readServiceTime';
import { createItinerary, getRecentItineraries, updateItinerary } from '../state/itineraryService';
import type { CreateItineraryRequest, PortalItinerary } from '../types';

type Trip = CreateItineraryRequest | PortalItinerary;

const startsOf = (segments?: { startDateTimeUTC?: string }[]) =>
  segments?.map(({ startDateTimeUTC }) => readServiceTime(startDateTimeUTC)).sort();

/** What makes it the same trip, however the portal writes it. */
const contentOf = ({ recordLocator, tripName, airSegments, hotelSegments, railSegments }: Trip): string =>
  JSON.stringify([
    recordLocator,
    tripName || '',
    ...[airSegments, hotelSegments, railSegments].map(startsOf),
  ]);

/** The last trip that was sent without an answer. The portal may have taken it. */
let unheard: { draft: number; content: string } | undefined;

/** Looks for it at the portal; "unknown" without an answer again. */
const findUnheard = (): AppThunk<Promise<PortalItinerary | 'absent' | 'unknown'>> => async (dispatch) => {
  const recent = await dispatch(getRecentItineraries());
  if (!recent) return 'unknown';
  return recent.find((trip) => contentOf(trip) === unheard?.content) ?? 'absent';
};

const asCreated = (data: PortalItinerary): ApiResult => ({
  status: HttpStatusCode.SUCCESS_WITH_CREATED,
  data,
});

/** Makes a new trip of what is in the editor; never a second one when the answer to the first got lost. */
export const createOnce =
  (request: CreateItineraryRequest): AppThunk<Promise<ApiResult | undefined>> =>
  async (dispatch, getState) => {
    const { draft } = getState().TravelItineraryReducer;
    const earlier = unheard?.draft === draft ? await dispatch(findUnheard()) : 'absent';
    if (earlier === 'unknown') return undefined;
    if (earlier !== 'absent') {
      const changed = await dispatch(updateItinerary(earlier.id, request));
      return changed?.status === HttpStatusCode.SUCCESS ? asCreated(earlier) : changed;
    }
    unheard = undefined;
    const reply = await dispatch(createItinerary(request));
    // A gateway that has lost patience says as little of it as silence.
    if (reply && reply.status < HttpStatusCode.INTERNAL_SERVER_ERROR) return reply;
    unheard = { draft, content: contentOf(request) };
    const taken = await dispatch(findUnheard());
    return typeof taken === 'object' ? asCreated(taken) : reply;
  };
