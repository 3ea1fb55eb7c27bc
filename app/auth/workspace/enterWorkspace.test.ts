/*
 * Runs the workspace look-up in a started application and checks the answer together with what it
 * leaves behind: the stored region, the stored name and the brand. Replies set in advance with
 * `app.reply` stand in for silent, broken or foreign networks. Without one, the test back end
 * answers from its own workspaces.
 */
import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { enterWorkspace, enterWorkspaceIn } from './enterWorkspace';

let app: App;

// A new application for each test, so every look-up starts in Prod with no workspace stored.
beforeEach(async () => {
  app = await startApp({ person: null });
});

const asked = async () =>
  (await app.requests()).map(({ method, environment, path }) => `${method} ${environment} ${path}`);

// The last name would climb to another path of the service if it went into the address as it is,
// so it has to end as unknown.
it.each([
  ['acme', 'found', 'Prod', 'halvern'],
  ['initech', 'found', 'ProdEU', 'qarn'],
  ['globex', 'needsRegion', 'Prod', 'halvern'],
  ['nowhere', 'unknown', 'Prod', 'halvern'],
  ['../../api/verificationcode', 'unknown', 'Prod', 'halvern'],
])('looks "%s" up: %s, in %s', async (workspace, answer, environment, brand) => {
  expect(await app.dispatch(enterWorkspace(workspace))).toBe(answer);
  expect(phone.storage.get('current_environment')).toBe(environment);
  // The address ends in the same segment in every row, also where the brand is another one: it
  // does not follow the brand.
  expect(globalBaseUrls.currentEnvironment).toMatch(new RegExp(`/${environment}/qarn$`));
  expect(app.getState().loginReducer.brand).toBe(brand);
  const isKnown = answer !== 'unknown';
  // 'needsRegion' counts as known too: "globex" is remembered although no region has been chosen
  // yet.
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

/**
 * A network's own page can come with status 200, so the status alone does not prove that the
 * service has answered.
 */
const page = { status: 200, body: '<html>Welcome to our Wi-Fi</html>' };

// Only a refusal by both regions makes a name 'unknown'. One refusal beside a silent region gives
// 'failed', since the silent one might know the name. For the same reason one hit beside a silent
// region gives 'needsRegion' and not 'found'.
it.each([
  ['no answer from anywhere', { drop: true }, { drop: true }, 'noReply'],
  ["the page of a hotel's network", page, page, 'noReply'],
  ["a gateway's page", { ...page, status: 404 }, { ...page, status: 404 }, 'noReply'],
  ['an answer of one region alone', { status: 404 }, { drop: true }, 'failed'],
  ['a region that is down', { status: 500 }, { status: 404 }, 'failed'],
  ['a refusal of both', { status: 404 }, { status: 404 }, 'unknown'],
  ['the one region that knows it', { status: 404 }, { status: 200 }, 'found'],
  ['a region that knows it while the other one is silent', { drop: true }, { status: 200 }, 'needsRegion'],
  ['a region that knows it while the other one is down', { status: 200 }, { status: 503 }, 'needsRegion'],
])('tells a wrong name from %s', async (_name, inProd, inProdEU, answer) => {
  // The replies name no region: the first one serves Prod, which is asked first, and the second
  // one ProdEU. Swapping them would swap the columns of the table.
  for (const reply of [inProd, inProdEU])
    await app.reply({ method: 'GET', path: '/Authority/initech', ...reply });
  expect(await app.dispatch(enterWorkspace('initech'))).toBe(answer);
  const isKnown = answer === 'found';
  expect(phone.storage.get('current_environment')).toBe(isKnown ? 'ProdEU' : 'Prod');
});

it('enters the chosen region only when it knows the workspace itself', async () => {
  const lookUp = { method: 'GET', path: '/Authority/initech' };
  await app.reply({ ...lookUp, status: 200 });
  // With ProdEU silent, the hit in Prod is not enough to settle the region, which brings up the
  // choice.
  await app.reply({ ...lookUp, drop: true });
  expect(await app.dispatch(enterWorkspace('initech'))).toBe('needsRegion');
  // No reply is prepared any more, so Prod answers for itself and does not know the name. The
  // region must then stay as it was.
  expect(await app.dispatch(enterWorkspaceIn('Prod'))).toBe('unknown');
  expect(phone.storage.get('current_environment')).toBe('Prod');
  expect(await app.dispatch(enterWorkspaceIn('ProdEU'))).toBe('found');
  expect(phone.storage.get('current_environment')).toBe('ProdEU');
  expect(app.getState().loginReducer.brand).toBe('qarn');
});
