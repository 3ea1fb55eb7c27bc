import '../mockPhone';

import { globalBaseUrls } from '../../core/config/HostUrl';
import { currentStore } from '../../core/store/currentStore';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { startAuthBench } from '../startAuthBench';
import { enterWorkspace } from './enterWorkspace';

let bench: Awaited<ReturnType<typeof startAuthBench>>;

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  bench = await startAuthBench();
});
afterAll(() => bench.stop());
beforeEach(async () => {
  await bench.restart();
  await keyValueStorage.set('current_environment', 'Prod');
  await keyValueStorage.remove('CURRENTWORKSPACE');
});

it.each([
  ['acme', 'found', 'Prod', 'halvern'],
  ['initech', 'found', 'ProdEU', 'qarn'],
  ['globex', 'inBothRegions', 'Prod', 'halvern'],
  ['nowhere', 'unknown', 'Prod', 'halvern'],
  ['../../api/verificationcode', 'unknown', 'Prod', 'halvern'],
])('looks "%s" up: %s, in %s', async (workspace, answer, environment, brand) => {
  expect(await currentStore.dispatch(enterWorkspace(workspace))).toBe(answer);
  expect(await keyValueStorage.get('current_environment')).toBe(environment);
  expect(globalBaseUrls.currentEnvironment).toMatch(new RegExp(`/${environment}/qarn$`));
  expect(currentStore.getState().loginReducer.brand).toBe(brand);
  const isKnown = answer !== 'unknown';
  expect(await keyValueStorage.get('CURRENTWORKSPACE')).toBe(isKnown ? workspace : null);
});

it('asks both regions, then the one that knows the workspace for its brand', async () => {
  await currentStore.dispatch(enterWorkspace('initech'));
  expect(await bench.requests()).toEqual([
    'GET Prod /api/v2/Authority/initech',
    'GET ProdEU /api/v2/Authority/initech',
    'GET ProdEU /api/v2/Authority/platform/initech',
  ]);
});

it("knows the communities' own workspace without asking", async () => {
  expect(await currentStore.dispatch(enterWorkspace('ardenix'))).toBe('unknown');
  expect(await bench.requests()).toEqual([]);
});

it('tells a missing answer from a wrong name', async () => {
  await bench.reply({ method: 'GET', path: '/Authority/acme', drop: true, times: 2 });
  expect(await currentStore.dispatch(enterWorkspace('acme'))).toBe('noReply');
});
