import { authorizationManager } from '../../core/network/authorizationManager';
import type { Reply } from '../../core/network/judgeReply';
import type { AppThunk } from '../../core/store/types';
import { readServiceTime } from '../../core/utils/instantOf';
import type { SavedTrip } from '../api/AccountPortalApiService';
import { createItinerary, getRecentItineraries, updateItinerary } from '../state/itineraryService';
import { setItineraryId } from '../state/TravelItineraryReducer';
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

/** The last trip that was sent without an answer that names it. The portal may have taken it. */
let unheard: { draft: number; content: string; isSameSession: () => boolean } | undefined;

/** Looks at the portal for a trip that was sent; "unknown" without an answer again. */
const findTrip =
  (content: string): AppThunk<Promise<PortalItinerary | 'absent' | 'unknown'>> =>
  async (dispatch) => {
    const recent = await dispatch(getRecentItineraries());
    return recent ? (recent.find((trip) => contentOf(trip) === content) ?? 'absent') : 'unknown';
  };

/** What has become of a trip that was sent. */
export type Saving = Exclude<Reply, { fate: 'taken' }> | { fate: 'taken'; data: SavedTrip };

/** Makes a new trip of what is in the editor; never a second one when the answer to the first got lost. */
export const createOnce =
  (request: CreateItineraryRequest): AppThunk<Promise<Saving>> =>
  async (dispatch, getState) => {
    const { draft } = getState().TravelItineraryReducer;
    const isSameSession = authorizationManager.watchSession();
    const lost = unheard?.draft === draft && unheard.isSameSession() ? unheard : undefined;
    const earlier = lost ? await dispatch(findTrip(lost.content)) : 'absent';
    if (earlier === 'unknown') return { fate: 'unknown' };
    if (earlier !== 'absent') {
      // Whatever becomes of this change, the next one knows the trip by its id.
      if (getState().TravelItineraryReducer.draft === draft) dispatch(setItineraryId(earlier.id));
      const changed = await dispatch(updateItinerary(earlier.id, request));
      return changed.fate === 'taken' ? { fate: 'taken', data: earlier } : changed;
    }
    unheard = undefined;
    const reply = await dispatch(createItinerary(request));
    if (reply.fate === 'refused' || (reply.fate === 'taken' && reply.data.id)) return reply;
    const content = contentOf(request);
    unheard = { draft, content, isSameSession };
    if (reply.fate === 'taken') return reply;
    const found = await dispatch(findTrip(content));
    return typeof found === 'object' ? { fate: 'taken', data: found } : reply;
  };
