import { startApp } from '../../../test/startApp';
import { loadPermissions } from './loadPermissions';
import { loadPermissionsSuccess } from './permissionsReducer';

it('knows a person without a console for one without rights', async () => {
  const app = await startApp({ person: 'kim' });
  app.dispatch(loadPermissionsSuccess({ permissions: { Alerts: true } }));
  await app.dispatch(loadPermissions());
  expect(app.getState().permissionsReducer.permissions).toEqual({});
});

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
