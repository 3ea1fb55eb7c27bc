import { type App, startApp } from '../../../test/startApp';
import { StorageKeys } from '../../core/config/StorageKeys';
import { expectNews, setLoad } from '../../core/known/knownReducer';
import type { LoadName, LoadState } from '../../core/known/types';
import { setLocationPermission } from '../../core/location/geoLocationReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import { setFeaturePermissions } from '../../core/store/permissionsReducer';
import { getProximityFeedEvents } from '../../risk-intelligence/shared/eventsRIReducer';
import { setIsUserBelongsToRI } from '../../risk-intelligence/state/profileRIReducer';
import type { RIFeedMapEvent } from '../../risk-intelligence/types';
import { readEvents } from './knownEvents';

const listen = ({ dispatch, getState }: App) => ({
  /** An empty list is the all-clear, null means that nobody tells this person of events. */
  after: (name: LoadName, load: LoadState) => {
    dispatch(setLoad(name, load));
    return readEvents(getState()).value;
  },
});

it('says that nothing happens only when whoever tells this person has said so', async () => {
  const app = await startApp({ person: 'sam' });
  const { after } = listen(app);
  expect(after('riskAccount', 'running')).toBeUndefined();
  expect(after('riskAccount', 'failed')).toBeUndefined();
  expect(readEvents(app.getState()).load).toBe('failed');
  app.dispatch(setIsUserBelongsToRI(true));
  expect(after('riskAccount', 'done')).toBeUndefined();
  app.dispatch(setFeaturePermissions({ RIProximityFeedOn: true }));
  expect(after('eventReports', 'running')).toBeUndefined();
  expect(after('eventReports', 'done')).toEqual([]);
  // The identity has ended. The reports have a token of their own.
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  await authorizationManager.removeToken(StorageKeys.JWT);
  expect(readEvents(app.getState()).value).toEqual([]);
});

it('gives no all-clear before it is known where the phone is, unless nothing happens anywhere', async () => {
  const app = await startApp({ person: 'sam' });
  const { after } = listen(app);
  app.dispatch(setIsUserBelongsToRI(true));
  app.dispatch(setFeaturePermissions({ RIProximityFeedOn: true }));
  expect(after('eventReports', 'done')).toEqual([]);
  app.dispatch(getProximityFeedEvents([{ id: 'far' } as RIFeedMapEvent]));
  expect(readEvents(app.getState()).value).toBeUndefined();
  app.dispatch(setLocationPermission('DENY'));
  expect(readEvents(app.getState()).value).toEqual([]);
});

it('gives no all-clear to people whom nobody tells of events', async () => {
  const byCode = await startApp();
  expect(readEvents(byCode.getState()).value).toBeNull();
  const { after } = listen(await startApp({ person: 'sam' }));
  expect(after('riskAccount', 'done')).toBeNull();
});

it('doesn’t deny an emergency that has just been announced', async () => {
  const app = await startApp({ brand: 'ardenix' });
  const { after } = listen(app);
  expect(after('communityEvents', 'failed')).toBeUndefined();
  expect(after('communityEvents', 'done')).toEqual([]);
  app.dispatch(expectNews('communityEvents'));
  expect(readEvents(app.getState()).value).toBeUndefined();
});
