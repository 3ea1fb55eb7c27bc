import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { loadDashboard } from './loadDashboard';

it('loads the alerts though the profile fails and no position comes', async () => {
  const app = await startApp();
  phone.isSearching = true;
  await app.reply({ method: 'GET', path: '/api/profile', drop: true });
  await app.dispatch(loadDashboard());
  expect(app.getState().alertListReducer.alerts[0]).toMatchObject({ title: 'Fire drill' });
});
