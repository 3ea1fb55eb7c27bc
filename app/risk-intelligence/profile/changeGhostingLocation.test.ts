import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { changeGhostingLocation } from './changeGhostingLocation';

const request = { method: 'PUT', path: '/users/_myself' };

it('shows what the service holds after quick changes, when the first of them fails late', async () => {
  const app = await startApp({ person: 'sam' });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  await app.reply({ ...request, status: 500, delayMs: 200 });
  await app.reply({ ...request, status: 200, times: 2 });
  await Promise.all([true, false, true].map((isOn) => app.dispatch(changeGhostingLocation(isOn))));
  expect((await app.requests('/_myself')).map(({ body }) => body)).toEqual([
    { ghosting: 1 },
    { ghosting: 0 },
    { ghosting: 1 },
  ]);
  expect(app.getState().settingsReducer.allowGhosting).toBe(true);
});
