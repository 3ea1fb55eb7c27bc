import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { findRiskAlert, listCheckInRequests, RICheckInRequestsToAlerts } from './checkInRequests';

const request = {
  type: 'notification' as const,
  object: {
    id: 'n1',
    title: 'Storm',
    description: 'Are you safe?',
    created_by_name: 'ann  Lee',
    created_on: 1766224800,
    request_checkin: 1 as const,
  },
};
const report = {
  type: 'report' as const,
  object: { id: 'r1', id3: 'e1', title: 'Fire', created_on: 1766224800, location: { n: '1', t: '2' } },
};

it('makes alerts of check-in requests, news and reports', () => {
  const news = { ...request, object: { ...request.object, id: 'n2', request_checkin: 0 as const } };
  const [asked, told, automated] = RICheckInRequestsToAlerts([request, news, report]);
  expect(asked).toMatchObject({
    message: 'Are you safe?',
    initiatorInitials: 'AL',
    isRIFeed: true,
    isCheckInRequest: true,
    options: [{ index: 1, text: 'I AM SAFE' }, { index: 2 }],
  });
  expect(told).toMatchObject({ isCheckInRequest: false, options: [] });
  expect(automated).toMatchObject({
    id: 'r1',
    message: 'Fire',
    initiator: 'AUTOMATED',
    isAutomatedAlert: true,
  });
});

it('needs no service for a question that the inbox has', async () => {
  const [asked] = RICheckInRequestsToAlerts([request]);
  if (asked) expect(await findRiskAlert(asked)).toMatchObject({ fate: 'taken', data: asked });
  expect(asked).toBeDefined();
});

it.each([
  [{ request_checkin: '1', created_on: '1766224800' }, '1', false],
  [{ request_checkin: true, created_on: null }, '0', true],
  [{ request_checkin: 1 }, null, true],
])('asks whether people are safe, however the service writes it: %j, %j', async (fields, asks, responded) => {
  const app = await startApp({ person: 'sam' });
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  const body = [{ ...request, object: { ...request.object, ...fields } }];
  await app.reply({ method: 'GET', path: '/beacon/1/feed', body });
  await app.reply({ method: 'GET', path: '/users/_myself', body: { panicked: 0, checkin_requested: asks } });
  const asked = { isCheckInRequest: true, options: [{ index: 1 }, { index: 2 }], responded };
  expect(await listCheckInRequests('f1')).toMatchObject({ fate: 'taken', data: [asked] });
});
