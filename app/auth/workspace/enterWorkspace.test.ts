import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { enterWorkspace } from './enterWorkspace';

let app: Awaited<ReturnType<typeof startApp>>;

beforeEach(async () => {
  app = await startApp({ person: null });
});

const asked = async () =>
  (await app.requests()).map(({ method, environment, path }) => `${method} ${environment} ${path}`);

it.each([
  ['acme', 'found', 'Prod', 'halvern'],
  ['initech', 'found', 'ProdEU', 'qarn'],
  ['globex', 'inBothRegions', 'Prod', 'halvern'],
  ['nowhere', 'unknown', 'Prod', 'halvern'],
  ['../../api/verificationcode', 'unknown', 'Prod', 'halvern'],
])('looks "%s" up: %s, in %s', async (workspace, answer, environment, brand) => {
  expect(await app.dispatch(enterWorkspace(workspace))).toBe(answer);
  expect(phone.storage.get('current_environment')).toBe(environment);
  expect(globalBaseUrls.currentEnvironment).toMatch(new RegExp(`/${environment}/qarn$`));
  expect(app.getState().loginReducer.brand).toBe(brand);
  const isKnown = answer !== 'unknown';
  expect(phone.storage.get('CURRENTWORKSPACE')).toBe(isKnown ? workspace : undefined);
});

it('asks both regions, then the one that knows the workspace for its brand', async () => {
  await app.dispatch(enterWorkspace('initech'));
  expect(await asked()).toEqual([
    'GET Prod /api/v2/Authority/initech',
    'GET ProdEU /api/v2/Authority/initech',
    'GET ProdEU /api/v2/Authority/platform/initech',
  ]);
});

it("knows the communities' own workspace without asking", async () => {
  expect(await app.dispatch(enterWorkspace('ardenix'))).toBe('unknown');
  expect(await asked()).toEqual([]);
});

it('tells a missing answer from a wrong name', async () => {
  await app.reply({ method: 'GET', path: '/Authority/acme', drop: true, times: 2 });
  expect(await app.dispatch(enterWorkspace('acme'))).toBe('noReply');
});
