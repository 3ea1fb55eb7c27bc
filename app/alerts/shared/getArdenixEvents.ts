import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import type { AppAction } from '../../core/store/makeActionCreator';
import { closeGenericError } from '../../core/store/modalActions';
import type { AppThunk } from '../../core/store/types';
import { getFeedEventsFailed, getFeedEventsSuccess } from '../../dashboard/shared/eventFeedReducer';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { filterEventsNearUser } from '../state/filterEventsNearUser';

const fetchArdenixEvents = async (distance?: string, measurement?: string): Promise<AppAction> => {
  const reply = await ArdenixNotificationApiService.ardenixGetAllEvents();
  if (!reply) throw new Error('The alert service did not answer');
  if (reply.status === HttpStatusCode.NO_NETWORK_CONNECTION) return closeGenericError();
  if (reply.status !== HttpStatusCode.SUCCESS) return getFeedEventsFailed(reply.status);
  const events = reply.data ?? [];
  const hasFilter = Boolean(distance && measurement);
  return getFeedEventsSuccess(
    hasFilter ? await filterEventsNearUser(events, distance ?? '', measurement ?? '') : events,
  );
};

/** Loads the community's events into the feed; with a distance and its unit, those near the person. */
export const getArdenixEvents =
  (distance?: string, measurement?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const outcome = await fetchArdenixEvents(distance, measurement).catch(getFeedEventsFailed);
    dispatch(outcome);
  };
