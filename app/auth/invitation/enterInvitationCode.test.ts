/*
 * Runs the look-up of invitation codes against an app with prepared replies, and checks the
 * answer, the store and the phone's storage. A prepared reply serves the next matching request, so
 * the order of the replies decides which region says what. Where none is prepared, the test
 * service's own answer counts.
 */
import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { enterInvitationCode, enterInvitationCodeIn } from './enterInvitationCode';

const verify = { method: 'POST', path: '/api/invitationcode/verify' };
const start = () => startApp({ brand: 'farovia', person: null });

it('takes a code of one region, and that region with it', async () => {
  const app = await start();
  const info = { portalId: 9, division: 'd-9' };
  // Prod is asked first and gets the 404, so the info below comes from ProdEU.
  await app.reply({ ...verify, status: 404 });
  await app.reply({ ...verify, body: info });
  expect(await app.dispatch(enterInvitationCode('0042'))).toBe('found');
  expect((await app.requests()).map(({ environment, body }) => [environment, body])).toEqual([
    ['Prod', '0042'],
    ['ProdEU', '0042'],
  ]);
  expect(app.getState().vynReducer).toMatchObject({ invitationCode: '0042', info });
  // The look-up itself switches the environment when just one region knows the code.
  expect(phone.storage.get('current_environment')).toBe('ProdEU');
  expect(JSON.parse(phone.storage.get('INVITATION_CODE_INFO') ?? '')).toEqual(info);
});

it('keeps what both regions say until one is chosen', async () => {
  const app = await start();
  expect(await app.dispatch(enterInvitationCode('TRAVEL2'))).toBe('needsRegion');
  const { info, prodInfo, prodEUInfo } = app.getState().vynReducer;
  // Until the choice, info holds what one of the regions says, so it is never empty here.
  expect([info, prodInfo, prodEUInfo].map(({ portalId }) => portalId)).toEqual([702, 702, 702]);
});

it('asks a silent region once more when it is chosen', async () => {
  const app = await start();
  // Prod's info stays empty after this, and without a portalId the choice of Prod asks again.
  await app.reply({ ...verify, status: 503 });
  expect(await app.dispatch(enterInvitationCode('TRAVEL2'))).toBe('needsRegion');
  await app.reply({ ...verify, drop: true });
  // A failed second try returns before anything is switched or stored, so the person can choose
  // the same region again.
  expect(await app.dispatch(enterInvitationCodeIn('Prod'))).toBe('noReply');
  await app.reply({ ...verify, body: { portalId: 9 } });
  expect(await app.dispatch(enterInvitationCodeIn('Prod'))).toBe('found');
  expect(app.getState().vynReducer.info).toEqual({ portalId: 9 });
  expect(JSON.parse(phone.storage.get('INVITATION_CODE_INFO') ?? '')).toEqual({ portalId: 9 });
});

it.each([
  ['an unknown code', 'unknown', { status: 404 }],
  ['a failing service', 'failed', { status: 500 }],
  ['no reply', 'noReply', { drop: true }],
] as const)('tells %s from the rest, and keeps nothing', async (_, answer, reply) => {
  const app = await start();
  // Twice, as both regions are asked.
  await app.reply({ ...verify, ...reply, times: 2 });
  expect(await app.dispatch(enterInvitationCode('TRAVEL1'))).toBe(answer);
  expect(phone.storage.has('INVITATION_CODE')).toBe(false);
});
