import { renderHook, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { WithStore } from '../../../test/render';
import { type App, startApp } from '../../../test/startApp';
import { joinKnown, readKnown } from '../../core/known/known';
import { followKnown } from '../../core/known/learn';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { authorizationManager } from '../../core/network/authorizationManager';
import { sleep, withTimeout } from '../../core/utils/withTimeout';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { setRIUserProfile } from '../../risk-intelligence/state/profileRIReducer';
import type { RIAccount } from '../../risk-intelligence/types';
import { deleteAlerts } from '../list/DeleteAlertsSheet';
import { addNotified } from '../push/notifiedAlert';
import { loadRecentAlerts } from '../state/alertListReducer';
import { getCheckingRequests, loadNewAlerts, refreshAlerts } from './loadNewAlerts';
import { useInbox } from './useInbox';

jest.mock('../../core/utils/withTimeout', () => ({
  ...jest.requireActual<object>('../../core/utils/withTimeout'),
  withTimeout: jest.fn((work: unknown) => work),
}));

let app: App;

const at = (id: string, time: string, more = {}) => ({ id, sentOn: `2026-12-20T${time}:00`, ...more });

/** What the two services answer next: a list, a failure, or no reply. */
const answer = async (main: unknown[] | number | 'none', community: unknown[] | number) => {
  for (const [path, reply] of [
    ['/notifications/visible', main],
    ['/receivedAlerts', community],
  ] as const) {
    const outcome = typeof reply === 'number' ? { status: reply, body: { message: 'no' } } : { body: reply };
    await app.reply({ method: 'GET', path, ...(reply === 'none' ? { drop: true } : outcome) });
  }
};

const inbox = () => app.getState().alertListReducer;
const shown = () => inbox().filteredAlerts?.map(({ id }) => id);
/** Whether the services of organisation and community have answered. */
const load = () =>
  joinKnown(
    readKnown(app.getState(), 'organisationAlerts', []),
    readKnown(app.getState(), 'communityAlerts', []),
  ).load;
const loads = async () => (await app.requests('/notifications/visible')).length;

beforeEach(async () => {
  jest.mocked(withTimeout).mockImplementation((work) => work as Promise<never>);
  app = await startApp({ person: 'sam' });
  await answer([at('m10', '10:00'), at('m12', '12:00', { read: false })], [at('c11', '11:00')]);
  await app.dispatch(loadNewAlerts());
});

it('joins the alerts of both services, newest first', () => {
  expect(shown()).toEqual(['m12', 'c11', 'm10']);
  const { alerts, recentAlerts, unreadAlerts } = inbox();
  expect(alerts[0]).toMatchObject({ isNorvaneAlert: true, isPushService: false });
  expect(alerts[1]).toMatchObject({ isPushService: true });
  expect([recentAlerts.length, unreadAlerts.length, load()]).toEqual([3, 1, 'done']);
});

const odd = {
  initiatorInitials: null,
  title: 7,
  message: {},
  sentOn: 'soon',
  responses: null,
  options: 'none',
};

it('brings into shape what the services send', async () => {
  await answer(
    [at('m13', '13:00'), null, 'text', {}, { id: 'm0', ...odd }],
    [{ id: 'c0', boundaries: null }],
  );
  await app.dispatch(loadNewAlerts());
  expect(shown()).toEqual(['m13', 'm0', 'c0']);
  expect(inbox().alerts[1]).toMatchObject({ initiatorInitials: '', title: '7', message: '', responses: [] });
  expect(inbox().alerts[1]?.sentOn).toBeUndefined();
});

it.each<[string, Parameters<typeof answer>, string[], string]>([
  ['a new alert', [[at('m13', '13:00')], [at('c11', '11:00')]], ['m13', 'c11'], 'done'],
  ['the main service fails', [500, [at('c14', '14:00')]], ['c14', 'm12', 'm10'], 'failed'],
  ['the community service fails', [[at('m13', '13:00')], 503], ['m13', 'c11'], 'failed'],
  ['the community doesn’t know the person', [[at('m13', '13:00')], 404], ['m13', 'c11'], 'done'],
  ['the community lets only its own people in', [[at('m13', '13:00')], 401], ['m13', 'c11'], 'done'],
  ['both fail', [503, 500], ['m12', 'c11', 'm10'], 'failed'],
  ['the main service is silent', ['none', [at('c14', '14:00')]], ['c14', 'm12', 'm10'], 'failed'],
])('refreshes the rows and ends the indicator: %s', async (_case, answers, rows, outcome) => {
  await answer(...answers);
  const refreshing = app.dispatch(refreshAlerts());
  expect(inbox().isRefreshing).toBe(true);
  await refreshing;
  expect(shown()).toEqual(rows);
  expect([inbox().isRefreshing, load()]).toEqual([false, outcome]);
});

/** Nobody waits so long any more. */
const loseOnePatience = (limitMs: number) => {
  let isLost = false;
  jest.mocked(withTimeout).mockImplementation((work, milliseconds) => {
    if (isLost || milliseconds !== limitMs) return work as Promise<never>;
    isLost = true;
    return Promise.reject(new Error('Too long'));
  });
};

it('shows the alerts of the organisation while the community service is slow', async () => {
  await app.reply({ method: 'GET', path: '/receivedAlerts', delayMs: 400, body: [at('c15', '15:00')] });
  loseOnePatience(3000);
  await app.reply({ method: 'GET', path: '/notifications/visible', body: [at('m13', '13:00')] });
  await app.dispatch(loadNewAlerts());
  expect(shown()).toEqual(['m13', 'c11']);
  expect(load()).toBe('running');
  await waitFor(() => expect(shown()).toEqual(['c15', 'm13']));
});

it('begins another load while the service is slow, and shows no older alerts afterwards', async () => {
  const main = { method: 'GET', path: '/notifications/visible' };
  const loadSlowly = async (delayMs: number, id: string) => {
    loseOnePatience(15_000);
    await app.reply({ ...main, delayMs, body: [at(id, '13:00')] });
    await app.dispatch(loadNewAlerts());
  };
  await loadSlowly(100, 'late');
  await waitFor(() => expect(shown()?.[0]).toBe('late'));

  await loadSlowly(200, 'older');
  await app.reply({ ...main, body: [at('newer', '14:00')] });
  await app.dispatch(loadNewAlerts());
  await sleep(250);
  expect(shown()?.[0]).toBe('newer');
});

it('keeps an alert that was announced while an older list was on its way', async () => {
  const body = [at('m13', '13:00')];
  await app.reply({ method: 'GET', path: '/notifications/visible', delayMs: 200, body });
  const loading = app.dispatch(loadNewAlerts());
  await sleep(50);
  app.dispatch(addNotified({ id: 'm14', message: 'Leave the building', sentOn: Date.now() }));
  await loading;
  expect(shown()?.slice(0, 2)).toEqual(['m14', 'm13']);
  await answer([at('m13', '13:00')], []);
  await app.dispatch(loadNewAlerts());
  expect(shown()).toEqual(['m13']);
});

it('doesn’t bring back from the tray what the service has withdrawn', async () => {
  app = await startApp();
  const userInfo = { notificationId: 'm9', text: 'Leave the building', sentOn: Date.now() - 60_000 };
  phone.notifications = [{ id: 'm9', channelId: '', message: '', userInfo }];
  await answer([at('m13', '13:00')], []);
  await app.dispatch(loadNewAlerts());
  expect(shown()).toEqual(['m13']);
});

it('has one load under way and one after it, however many ask', async () => {
  const before = await loads();
  await app.reply({ method: 'GET', path: '/notifications/visible', delayMs: 100, body: [] });
  const asked = Array.from({ length: 50 }, () => app.dispatch(loadNewAlerts()));
  await sleep(50);
  // This one asks while the first load is under way: it may have missed what has just come.
  await Promise.all([...asked, app.dispatch(refreshAlerts())]);
  expect((await loads()) - before).toBe(2);
  expect(inbox().alerts.length).toBeGreaterThan(5);
});

it('makes up for a load that has failed when the network or the person is back', async () => {
  followKnown();
  appStateManager.subscribe();
  const loseNetwork = () => phone.setNetwork(false);
  const comeBack = [() => phone.setNetwork(true), () => phone.setAppState('active')];
  for (const [index, returnToLife] of comeBack.entries()) {
    await answer(500, 500);
    await app.dispatch(loadNewAlerts());
    const before = await loads();
    if (index === 0) loseNetwork();
    returnToLife();
    await waitFor(() => expect(load()).toBe('done'));
    returnToLife();
    await sleep(50);
    expect((await loads()) - before).toBe(1);
  }
});

it('keeps the check-in requests until the service has others', async () => {
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  const request = {
    type: 'notification',
    object: { id: 'n1', title: 'Are you safe?', created_on: 1766224800 },
  };
  app.dispatch(setRIUserProfile({ default_filter: { id: 'f1' } } as RIAccount));
  const feed = (reply: object) => app.reply({ method: 'GET', path: '/beacon/1/feed', ...reply });
  await feed({ body: [request, { type: 'notification', object: null }] });
  await app.dispatch(getCheckingRequests());
  expect(shown()).toContain('n1');
  await feed({ status: 500, times: 2 });
  await app.dispatch(loadNewAlerts());
  await app.dispatch(getCheckingRequests());
  expect(shown()).toContain('n1');
  await feed({ body: [] });
  await app.dispatch(getCheckingRequests());
  expect(shown()).not.toContain('n1');
});

it('is whole without the lists for which the person has to sign in again', async () => {
  await app.dispatch(getProfileRI());
  await app.expireIdentity();
  await app.expireRisk();
  await app.dispatch(getProfileRI());
  await waitFor(() => expect(authorizationManager.jwtToken).toBeUndefined());
  await app.dispatch(loadNewAlerts());
  await app.dispatch(loadNewAlerts());
  const { result } = renderHook(() => useInbox([]), { wrapper: WithStore });
  expect(result.current).toEqual({ value: [], load: 'done' });
});

it.each([
  ['hidden', 'ann', '/notifications/hide', 200, ['c11', 'm10']],
  ['not hidden', 'ann', '/notifications/hide', 503, ['m12', 'c11', 'm10']],
  ['cleared', 'sam', '/inbox/clear', 200, ['c11', 'm10']],
  ['not cleared', 'sam', '/inbox/clear', 500, ['m12', 'c11', 'm10']],
  ['refused', 'sam', '/inbox/clear', 400, ['m12', 'c11', 'm10']],
] as const)('takes out only what the service has deleted: %s', async (_case, person, path, status, rows) => {
  const { organisation, community } = inbox().told;
  app = await startApp({ person });
  app.dispatch(loadRecentAlerts(organisation, 'organisation'));
  app.dispatch(loadRecentAlerts(community, 'community'));
  await app.reply({ method: 'POST', path, status });
  phone.notifications = [{ id: 'm12', channelId: '', message: '', userInfo: { notificationId: 'm12' } }];
  await app.dispatch(deleteAlerts(['m12']));
  expect(shown()).toEqual(rows);
  expect(phone.notifications.map(({ id }) => id)).toEqual(rows.filter((id) => id === 'm12'));
});
