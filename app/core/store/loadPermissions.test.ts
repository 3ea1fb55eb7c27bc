import { answerRequests, type Answers } from '../../../scripts/answerRequests';
import { globalBaseUrls } from '../config/HostUrl';
import { authorizationManager } from '../network/authorizationManager';
import { fillTestStore } from './fillTestStore';
import { loadPermissions } from './loadPermissions';
import { loadPermissionsSuccess } from './permissionsReducer';

const path = '/api/permissions/sidebar';
let answers: Answers = {};
let server: Awaited<ReturnType<typeof answerRequests>>;

beforeAll(async () => {
  server = await answerRequests(() => answers);
  globalBaseUrls.currentEnvironment = server.base;
  await authorizationManager.setToken('access_token', 'access');
});
afterAll(() => server.close());

it.each([
  ['loads the menu', 200, { Alerts: true, Inbox: false }, false],
  ['keeps the last menu after a failure', 500, { Alerts: true }, true],
  ['keeps the last menu without a network', 420, { Alerts: true }, true],
])('%s', async (_case, status, permissions, isLoading) => {
  answers = { [path]: [status, { permissions }] };
  const { dispatch, getState } = fillTestStore();
  dispatch(loadPermissionsSuccess({ permissions: { Alerts: true } }));
  await dispatch(loadPermissions());
  expect(getState().permissionsReducer).toMatchObject({ permissions, isLoading });
});
