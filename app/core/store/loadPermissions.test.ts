import { startApp } from '../../../test/startApp';
import { loadPermissions } from './loadPermissions';
import { loadPermissionsSuccess } from './permissionsReducer';

it.each([
  ['loads the menu', 200, { Alerts: true, Inbox: false }],
  ['keeps the last menu after a failure', 500, { Alerts: true }],
  ['keeps the last menu without a network', 420, { Alerts: true }],
])('%s', async (_case, status, permissions) => {
  const app = await startApp();
  app.dispatch(loadPermissionsSuccess({ permissions: { Alerts: true } }));
  await app.reply({ method: 'GET', path: '/api/permissions/sidebar', status, body: { permissions } });
  await app.dispatch(loadPermissions());
  expect(app.getState().permissionsReducer).toMatchObject({ permissions });
});
