import { startApp } from '../../../test/startApp';
import { restoreSettings } from '../../core/settings/settingsService';
import { loadEvents } from '../../map/shared/loadEvents';
import { addEventsRI } from '../shared/eventsRIReducer';
import { getProfileRI } from '../shared/getProfileRI';
import { reloadMissed } from './reloadNearby';

it('lists after a new connection what has begun or ended without one, and asks for nothing else', async () => {
  const { dispatch, data, getState, requests } = await startApp({ person: 'sam' });
  const listed = () => getState().eventsRIReducer.proximityFeedEvents.map(({ id }) => id);
  const connect = async (...ids: string[]) => {
    dispatch(addEventsRI(ids.map((id) => ({ id, severity: 'low', location: { lat: 51.5, lon: -0.1 } }))));
    await dispatch(reloadMissed());
  };
  await dispatch(restoreSettings());
  await dispatch(getProfileRI());
  await data('riskEvents', [{ id: 'gas', title: 'Gas smell' }]);
  await dispatch(loadEvents());
  await connect('gas');
  expect(await requests('/beacon/1/feed')).toHaveLength(1);

  await data('riskEvents', [{ id: 'fire', title: 'Fire in Soho' }]);
  await connect('gas', 'fire');
  expect(listed()).toEqual(['fire']);
  await data('riskEvents', []);
  await connect();
  expect(listed()).toEqual([]);
});
