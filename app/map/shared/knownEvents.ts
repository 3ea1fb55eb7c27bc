import { readKnown } from '../../core/known/known';
import { unasked } from '../../core/known/knownReducer';
import type { Known, LoadName } from '../../core/known/types';
import { authorizationManager } from '../../core/network/authorizationManager';
import { featureManager } from '../../core/store/featureManager';
import { areRightsKnown } from '../../core/store/permissionsReducer';
import type { RootState } from '../../core/store/types';
import type { FeedEvent } from '../types';

/** The organisation has subscribed to reports on what happens around its people. */
export const hasReports = ({ profileRIReducer, permissionsReducer }: RootState): boolean =>
  profileRIReducer.accountBelongsToRI && permissionsReducer.featurePermissions.RIProximityFeedOn === true;

/** Who tells this person of events: their organisation, or their community. Nothing while nobody does. */
export const findEventList = (state: RootState): LoadName | undefined => {
  if (hasReports(state)) return 'eventReports';
  return featureManager.IsArdenixApp ? 'communityEvents' : undefined;
};

/** Whether somebody has reports depends on their account, and on their rights. */
const readAccount = ({ knownReducer, profileRIReducer, permissionsReducer }: RootState): Known<null> => {
  const { isKnown, load } = knownReducer.riskAccount ?? unasked;
  const isSettled = profileRIReducer.accountBelongsToRI ? areRightsKnown(permissionsReducer) : isKnown;
  return isSettled ? { value: null, load: 'done' } : { load: load === 'failed' ? load : 'running' };
};

/**
 * What is known of the events around the person: those that their organisation reports, or their community. Null when they
 * have no service that tells of any.
 */
export const readEvents = (
  state: RootState,
  events: readonly FeedEvent[] = [],
): Known<readonly FeedEvent[] | null> => {
  // Every service of events wants the identity, which only a sign-in by user name brings.
  if (!authorizationManager.jwtToken) return { value: null, load: 'done' };
  const list = findEventList(state);
  if (list) return readKnown(state, list, events);
  return events.length > 0 ? { value: events, load: 'done' } : readAccount(state);
};

/** Nobody knows where the person is: there are events from near and far. */
export const areEventsFromEverywhere = (state: RootState): boolean => {
  if (!hasReports(state)) return state.eventFeedReducer.areFromEverywhere;
  const { places, isLoading, isLost = false } = state.geoLocationReducer;
  const { proximityFeedEvents } = state.eventsRIReducer;
  const isFromAnywhere = proximityFeedEvents.some(({ distance }) => isLost || !distance);
  return !isLoading && places.length === 0 && isFromAnywhere;
};
