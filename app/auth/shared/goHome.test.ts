import { startApp } from '../../../test/startApp';
import { loadPermissionsSuccess } from '../../core/store/permissionsReducer';
import { loadPerson } from './goHome';

it('asks anew what somebody may do who signs in again', async () => {
  const app = await startApp({ person: 'sam' });
  app.dispatch(loadPermissionsSuccess({ permissions: { Alerts: false } }));
  await app.dispatch(loadPerson());
  expect(app.getState().permissionsReducer.permissions.Alerts).toBe(true);
});
