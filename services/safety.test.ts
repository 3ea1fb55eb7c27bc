/*
 * Checks through the HTTP interface what becomes of three timers of one person: one stopped early,
 * one still running and one already over. The phone's list must keep just the running one, and the
 * console must show a single automatic SOS, for the one that ended.
 */
import { bearer, serveTests } from './testClient';

const incident = '/services/Prod/incident/api';

const client = serveTests();

it('raises an SOS when a timer ends, unless it was stopped', async () => {
  const { http } = client;
  const identity = await client.signInAtConsole('sam', 'acme');
  const [account] = await client.signIn({ address: 'sam@acme.test' });
  const phone = { headers: { ...bearer(account?.access_token).headers, 'Identity-Token': identity } };
  const start = async (end: number) => {
    const accessToken = account?.access_token ?? '';
    const timer = await client.startTimer({ accessToken, identity, end, timeZone: 'Asia/Tokyo' });
    return timer.eventTimerId;
  };
  const minute = 60000;
  // Stopped a minute before its end, so it must neither stay listed nor raise an alert.
  const stopped = await start(Date.now() + minute);
  await http.post(`${incident}/eventTimer/stop`, { EventTimerId: stopped }, phone);
  const running = await start(Date.now() + minute);
  // The end already lies a minute back, so the test needn't wait for it to pass.
  await start(Date.now() - minute);

  const { result } = (await http.get(`${incident}/user/eventTimers?eventTimerType=1`, phone)).data;
  expect(result.eventTimers).toEqual([expect.objectContaining({ eventTimerId: running })]);
  const headers = { Host: 'acme.console.alerts.localhost', ...bearer(identity).headers };
  const { sosMessages } = (await http.get('/console/api/alerts', { headers })).data;
  expect(sosMessages).toEqual([expect.objectContaining({ name: 'Sam Ortiz', automatic: true })]);
});
