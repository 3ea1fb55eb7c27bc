import type { AppThunk } from '../../core/store/types';
import { addDetailsRI } from '../../risk-intelligence/shared/eventsRIReducer';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import type { RIFeedEvent, RIRealtimeEvent } from '../../risk-intelligence/types';
import { endOpenEvent, findOpenEvent, isOpenEventMissing } from '../shared/openEvent';

const describe = (event: RIRealtimeEvent): RIFeedEvent => ({
  id: event.id,
  isRIEvent: true,
  eventDescription: event.title,
  locationName: event.location?.name,
  description: event.description,
  severity: event.severity,
  phenomena: event.labels?.[0]?.id,
  longitude: event.location?.lon,
  latitude: event.location?.lat,
  coordinates: [Number(event.location?.lon), Number(event.location?.lat)],
  issueTimeLocal: event.start_ts,
  expireTimeLocal: event.until_ts,
  sources: event.sources ?? [],
  metadata: event.metadata,
});

/** When the event has changed while the answer was on the way, the answer may be older: it is asked for once more. */
const askForDetails =
  (id: string): AppThunk<ReturnType<typeof RiskIntelligenceApiService.getEventDetails>> =>
  async (_dispatch, getState) => {
    const known = getState().eventsRIReducer.events[id];
    const reply = await RiskIntelligenceApiService.getEventDetails(id);
    const isSame = getState().eventsRIReducer.events[id] === known;
    return isSame ? reply : RiskIntelligenceApiService.getEventDetails(id);
  };

/**
 * Reads what the real-time service knows of an event, with its sources. Returns null when it knows none, and nothing without
 * an answer. An open event that nobody lists or knows any more is over.
 */
export const loadReportDetails =
  (id: string): AppThunk<Promise<true | null | undefined>> =>
  async (dispatch, getState) => {
    const reply = await dispatch(askForDetails(id));
    if (reply.fate === 'taken') {
      dispatch(addDetailsRI(describe(reply.data)));
      return true;
    }
    if (reply.fate !== 'refused' || reply.reason !== 'notThere') return undefined;
    const open = findOpenEvent(getState());
    if (isOpenEventMissing(getState())) dispatch(endOpenEvent(id));
    // A report that the real-time service doesn't know has no sources.
    else if (open?.id === id) dispatch(addDetailsRI({ ...(open as RIFeedEvent), sources: [] }));
    return null;
  };
