import { waitFor } from '@testing-library/react-native';

import { StorageKeys } from '../../core/config/StorageKeys';
import { authorizationManager } from '../../core/network/authorizationManager';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { deleteAlerts } from '../list/DeleteAlertsSheet';
import { fillAlertStore, startTestServices } from '../startTestServices';
import { loadNewAlerts, refreshAlerts } from './loadNewAlerts';

jest.mock('../../core/utils/withTimeout', () => ({
  ...jest.requireActual<object>('../../core/utils/withTimeout'),
  withTimeout: jest.fn((work: unknown) => work),
}));

let services: Awaited<ReturnType<typeof startTestServices>>;
let store: ReturnType<typeof fillAlertStore>;

const at = (id: string, time: string, more = {}) => ({ id, sentOn: `2026-12-20T${time}:00`, ...more });

/** What the two services answer next: a list, a failure, or no reply. */
const answer = async (main: object[] | number | 'none', community: object[] | number) => {
  for (const [path, reply] of [
    ['/notifications/visible', main],
    ['/receivedAlerts', community],
  ] as const) {
    const outcome = typeof reply === 'number' ? { status: reply, body: { message: 'no' } } : { body: reply };
    await services.reply({ method: 'GET', path, ...(reply === 'none' ? { drop: true } : outcome) });
  }
};

const shown = () => store.getState().alertListReducer.filteredAlerts?.map(({ id }) => id);

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  services = await startTestServices();
});
afterAll(() => services.close());
beforeEach(async () => {
  store = fillAlertStore();
  await services.reset();
  await authorizationManager.setToken(StorageKeys.JWT, 'identity');
  await answer([at('m10', '10:00'), at('m12', '12:00', { read: false })], [at('c11', '11:00')]);
  await store.dispatch(loadNewAlerts());
});

it('joins the alerts of both services, newest first', () => {
  expect(shown()).toEqual(['m12', 'c11', 'm10']);
  const { alerts, recentAlerts, unreadAlerts, isLoading } = store.getState().alertListReducer;
  expect(alerts[0]).toMatchObject({ isNorvaneAlert: true, isPushService: false });
  expect(alerts[1]).toMatchObject({ isPushService: true });
  expect([recentAlerts.length, unreadAlerts.length, isLoading]).toEqual([3, 1, false]);
});

it.each([
  ['a new alert', [at('m13', '13:00')], [at('c11', '11:00')], ['m13', 'c11'], undefined],
  ['the main service fails', 500, [at('c14', '14:00')], ['c14', 'm12', 'm10'], undefined],
  ['the community service fails', [at('m13', '13:00')], 404, ['m13', 'c11'], undefined],
  ['both fail', 503, 404, ['m12', 'c11', 'm10'], 503],
  ['there is no network', 420, 500, ['m12', 'c11', 'm10'], undefined],
  [
    'the main service is silent',
    'none' as const,
    [at('c14', '14:00')],
    ['m12', 'c11', 'm10'],
    expect.any(Error),
  ],
])('refreshes the rows and ends the indicator: %s', async (_case, main, community, rows, error) => {
  await answer(main, community);
  const refreshing = store.dispatch(refreshAlerts());
  expect(store.getState().alertListReducer.isRefreshing).toBe(true);
  await refreshing;
  expect(shown()).toEqual(rows);
  expect(store.getState().alertListReducer).toMatchObject({ isRefreshing: false, isLoading: false });
  expect(store.getState().alertListReducer.error).toEqual(error);
});

const delay = (path: string, delayMs: number, body: object[]) =>
  services.reply({ method: 'GET', path, delayMs, body });

it('keeps what a later load has brought when an earlier one ends last', async () => {
  await delay('/notifications/visible', 300, [at('m10', '10:00')]);
  const slow = store.dispatch(refreshAlerts());
  await sleep(100);
  await answer([at('m13', '13:00')], []);
  await store.dispatch(loadNewAlerts());
  await slow;
  expect(shown()).toEqual(['m13']);
  expect(store.getState().alertListReducer.isRefreshing).toBe(false);
});

it('shows the alerts of the organisation while the community service is slow', async () => {
  const community = jest.spyOn(ArdenixNotificationApiService, 'ardenixGetAllAlerts');
  let reply: (outcome: undefined) => void = () => undefined;
  community.mockReturnValueOnce(new Promise((resolve) => (reply = resolve)));
  jest.mocked(withTimeout).mockRejectedValueOnce(new Error('It takes too long'));
  await services.reply({ method: 'GET', path: '/notifications/visible', body: [at('m13', '13:00')] });
  const loading = store.dispatch(loadNewAlerts());
  await waitFor(() => expect(shown()).toEqual(['m13', 'c11']));
  reply(undefined);
  await loading;
  expect(shown()).toEqual(['m13', 'c11']);
});

it.each([
  ['hidden', undefined, '/notifications/hide', 200, ['c11', 'm10']],
  ['not hidden', undefined, '/notifications/hide', 503, ['m12', 'c11', 'm10']],
  ['cleared', 'identity', '/inbox/clear', 200, ['c11', 'm10']],
  ['not cleared', 'identity', '/inbox/clear', 500, ['m12', 'c11', 'm10']],
  ['refused', 'identity', '/inbox/clear', 400, ['m12', 'c11', 'm10']],
])('takes out only what the service has deleted: %s', async (_case, jwt, path, status, rows) => {
  if (!jwt) await authorizationManager.removeToken(StorageKeys.JWT);
  await services.reply({ method: 'POST', path, status });
  await store.dispatch(deleteAlerts(['m12']));
  expect(shown()).toEqual(rows);
});
