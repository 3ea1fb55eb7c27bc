import { Constants } from '../../core/config/Constants';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { withoutNulls } from '../../core/utils/readRecord';
import { withTimeout } from '../../core/utils/withTimeout';
import { chooseService } from '../../risk-intelligence/shared/chooseService';
import {
  addProximityFeedToEvent,
  deleteEventRI,
  getProximityFeedEvents,
  listFeedOnly,
  proximityFeedFailed,
} from '../../risk-intelligence/shared/eventsRIReducer';
import { whileEventsLoad } from '../../risk-intelligence/shared/whileEventsLoad';
import type { RIFeedMapEvent } from '../../risk-intelligence/types';
import { addListToPolygon } from '../shared/mapReducer';
import { RIEventToDefaultEvent, RIEventToDefaultEventToMap } from './mappers';

const mostEvents = 100;

const fetchReports = async (radiusKm: number): Promise<RIFeedMapEvent[]> => {
  const service = await chooseService();
  const layers = (await service.getLayers())?.data;
  if (!Array.isArray(layers)) throw new Error('No layers came');
  const ids = layers.map(({ id }) => id).join(',');
  const items = withoutNulls((await service.getProximityFeed(ids, radiusKm))?.data);
  if (!Array.isArray(items)) throw new Error('No feed came');
  return items
    .flatMap((item) => (item.type === 'report' && item.object?.location ? [RIEventToDefaultEvent(item)] : []))
    .sort((one, other) => Number(other.issueTimeLocal ?? 0) - Number(one.issueTimeLocal ?? 0))
    .slice(0, mostEvents)
    .map(RIEventToDefaultEventToMap);
};

/** Puts the events on the map in place of those of the load before. */
const show =
  (events: RIFeedMapEvent[]): AppThunk =>
  (dispatch, getState) => {
    Object.keys(listFeedOnly(getState().eventsRIReducer)).forEach((id) => dispatch(deleteEventRI({ id })));
    const live = getState().eventsRIReducer.events;
    // The real-time service keeps its events on the map itself.
    const others = events.filter(({ id }) => !Object.hasOwn(live, id));
    dispatch(addListToPolygon({ marker: Object.fromEntries(others.map((event) => [event.id, event])) }));
    dispatch(getProximityFeedEvents(events));
    others.forEach((event) => dispatch(addProximityFeedToEvent(event)));
  };

let loads = 0;

/** Loads the reports around the person. Without an answer the former ones stay. */
export const getProximityFeed =
  (radiusKm: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    loads += 1;
    const number = loads;
    const load = async () => {
      const events = await fetchReports(radiusKm);
      // The answer to an older distance would bring back what the new one leaves out.
      if (number === loads) dispatch(show(events));
    };
    const isLoaded = await attempt('PROXIMITY FEED', () =>
      // What comes later is shown all the same.
      dispatch(whileEventsLoad(() => withTimeout(load(), Constants.RI_REPORTS_API_TIMEOUT))),
    );
    if (!isLoaded && number === loads) dispatch(proximityFeedFailed());
  };
