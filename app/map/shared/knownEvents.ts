import { readKnown } from '../../core/known/known';
import { unasked } from '../../core/known/knownReducer';
import type { Known, LoadName } from '../../core/known/types';
import { isLocationRefused } from '../../core/location/geoLocationReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import { featureManager } from '../../core/store/featureManager';
import { areRightsKnown } from '../../core/store/permissionsReducer';
import type { RootState } from '../../core/store/types';
import type { FeedEvent } from '../types';

/** So many reports the phone keeps: the nearest ones, as far as anybody knows where the person is. */
export const mostReports = 100;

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

/** There are reports, and nobody knows yet where the phone is: one of them may be near it. */
const mayBeNear = ({ eventsRIReducer, geoLocationReducer }: RootState): boolean => {
  const { phone, isLost } = geoLocationReducer;
  const isSearching = !phone && !isLost && !isLocationRefused(geoLocationReducer);
  return isSearching && eventsRIReducer.proximityFeedEvents.length > 0;
};

/**
 * What is known of the events around the person: those that their organisation reports, or their community. Null when they
 * have no service that tells of any.
 */
export const readEvents = (
  state: RootState,
  events: readonly FeedEvent[] = [],
): Known<readonly FeedEvent[] | null> => {
  // Only a sign-in by user name brings the identity. Reports have a token of their own, which may outlive it.
  const { jwtToken, rivoToken } = authorizationManager;
  if (!jwtToken && !(rivoToken && hasReports(state))) return { value: null, load: 'done' };
  const list = findEventList(state);
  if (!list) return events.length > 0 ? { value: events, load: 'done' } : readAccount(state);
  const known = readKnown(state, list, events);
  return events.length === 0 && mayBeNear(state) ? { ...known, value: undefined } : known;
};

/** Nobody knows where the person is: there are events from near and far. */
export const areEventsFromEverywhere = (state: RootState): boolean => {
  if (!hasReports(state)) return state.eventFeedReducer.areFromEverywhere;
  const { places, isLoading, isLost = false } = state.geoLocationReducer;
  const { proximityFeedEvents } = state.eventsRIReducer;
  const isFromAnywhere = proximityFeedEvents.some(({ distance }) => isLost || !distance);
  return !isLoading && places.length === 0 && isFromAnywhere;
};
