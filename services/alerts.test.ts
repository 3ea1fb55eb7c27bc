import { startServices } from './startServices';
import { bearer, createTestClient, serveTests } from './testClient';

interface Socket {
  on(event: 'open' | 'message', listener: (content: unknown) => void): void;
  send(text: string): void;
  close(): void;
}
const WebSocket = jest.requireActual<new (url: string) => Socket>('ws');

const qarn = '/services/Prod/qarn';

const client = serveTests();
beforeEach(() => client.http.post('/control/reset'));

/** The next message for a phone that connects with this token. */
const nextMessage = (token: string) =>
  new Promise<Record<string, unknown>>((resolve) => {
    const socket = new WebSocket(`ws://127.0.0.1:${client.port}/push`);
    socket.on('open', () => socket.send(JSON.stringify({ token })));
    socket.on('message', (text) => {
      socket.close();
      const { pushPayload, alert } = JSON.parse(String(text)).data;
      resolve(JSON.parse(pushPayload ?? alert));
    });
  });

const openConsole = async () => {
  const { headers } = bearer(await client.signInAtConsole('sam', 'acme'));
  return { headers: { Host: 'acme.console.alerts.localhost', ...headers } };
};

it('brings an alert from the console to the phone and its answer back', async () => {
  const { http, signIn } = client;
  const [ann] = await signIn({ address: 'ann@acme.test', devicetoken: 'anns-phone' });
  const session = bearer(ann?.access_token);
  const sender = await openConsole();
  const news = { title: 'Smoke', message: 'Leave the building', options: ['I am safe', ' ', 'I need help'] };
  const { id } = (await http.post('/console/api/alerts', news, sender)).data;

  // The phone was away when the alert was sent.
  expect(await nextMessage('anns-phone')).toMatchObject({ notificationId: id, message: news.message });
  const detailPath = `${qarn}/api/notifications/richdetails/${id}/${ann?.access_token}`;
  const { data: alert } = await http.get(detailPath, session);
  const answer = {
    notificationId: id,
    recipientId: alert.recipientId,
    context: alert.context,
    response: 2,
    chosenResponses: [{ response: 2, freeForm: null }],
  };
  expect((await http.put(`${qarn}/api/notifications/response`, answer, session)).data.success).toBe(true);

  const [first] = (await http.get(`${qarn}/api/notifications/visible`, session)).data;
  expect(first).toMatchObject({ id, read: false, responded: true, responses: [{ data: null }] });
  const sent = (await http.get('/console/api/alerts', sender)).data.alerts[0];
  expect(sent.people).toContainEqual(expect.objectContaining({ name: 'Ann Lee', answer: 'I need help' }));
});

const onTheWay = [{ response: 2 }, { response: 1 }, { freeForm: 'by bus' }, { freeForm: '14:05' }];

it.each([
  ['every question answered', {}, onTheWay, ['o2', 'o2a', 'o2b', 'o2c']],
  [
    'a phone number and a time',
    {},
    [{ response: 3 }, { freeForm: '555' }, { freeForm: '9:00' }],
    ['o3', 'o3a', 'o3b'],
  ],
  ['a question left out', {}, onTheWay.slice(0, 3), undefined],
  ['an answer that is not on offer', {}, [{ response: 5 }], undefined],
  ['somebody else’s recipient', { recipientId: 'A7-c-18' }, [{ response: 1 }], undefined],
])('judges an answer: %s', async (_, more, chosenResponses, answered) => {
  const { http, signIn } = client;
  const session = bearer((await signIn({ address: 'ann@acme.test' }))[0]?.access_token);
  const answer = { notificationId: 'A7', recipientId: 'A7-c-17', context: 'c-1', chosenResponses, ...more };
  const { data } = await http.put(`${qarn}/api/notifications/response`, answer, session);
  expect(data.success).toBe(answered !== undefined);
  const [alert] = (await http.get(`${qarn}/api/notifications/visible`, session)).data;
  expect(alert.responses.map(({ id }: { id: string }) => id)).toEqual(answered ?? []);
});

it('brings a community alert and a question whether people are safe to the console’s people', async () => {
  const { http, signIn, signInAtConsole } = client;
  await signIn({ address: 'ann@acme.test', devicetoken: 'anns-phone' });
  const asPerson = bearer(await signInAtConsole('ann', 'acme'));
  const { token } = (await http.get('/services/Prod/riskintelligence/beacon/3/authenticated', asPerson)).data;
  const sender = await openConsole();
  const post = async (source: string) => {
    const news = { title: source, message: 'Flood in the valley', options: [], source };
    return (await http.post('/console/api/alerts', news, sender)).data.id;
  };

  const question = await post('riskIntelligence');
  expect(await nextMessage('anns-phone')).toMatchObject({
    AdditionalProperties: { RI_Notification_Oid: question },
  });
  const listPeople = async () => (await http.get('/console/api/alerts', sender)).data.alerts[0].people;
  // No phone tells risk intelligence that it has the question.
  expect(await listPeople()).toContainEqual(expect.objectContaining({ name: 'Ann Lee', state: 'asked' }));
  const asTraveller = { headers: { Authorization: `RivoTok1 ${token}` } };
  await http.put('/services/Prod/riskintelligence/beacon/1/users/_myself?ci=1', {}, asTraveller);
  expect(await listPeople()).toContainEqual(
    expect.objectContaining({ name: 'Ann Lee', answer: 'I am safe' }),
  );

  const storm = await post('community');
  const received = (await http.get('/services/Prod/analytics/api/v1/receivedAlerts', asPerson)).data;
  expect(received).toEqual([expect.objectContaining({ id: storm, responded: false })]);
});

it('keeps the answer to a community alert, though the organisation has one with the same id', async () => {
  const { http, signIn, signInAtConsole } = client;
  const session = bearer((await signIn({ address: 'ann@acme.test' }))[0]?.access_token);
  const asPerson = bearer(await signInAtConsole('ann', 'acme'));

  const options = [{ optionHistoryId: 'yes', text: 'Yes', index: 1, followup: null }];
  const value = [{ id: 'A7', title: 'Storm', message: 'Are you well?', workspace: 'acme', options }];
  await http.post('/control/data', { collection: 'communityAlerts', value });
  const store = '/services/Prod/analytics/api/v1/receivedAlerts/A7';
  const { recipientId } = (await http.get(store, asPerson)).data;
  const answer = { notificationId: 'A7', recipientId, response: 1, chosenResponses: [{ response: 1 }] };
  const reply = await http.put(`${qarn}/api/notifications/response`, answer, session);
  expect(reply.data).toEqual({ success: true });
  expect((await http.get(store, asPerson)).data).toMatchObject({
    responded: true,
    responses: [{ id: 'yes' }],
  });
  const [organisations] = (await http.get(`${qarn}/api/notifications/visible`, session)).data;
  expect(organisations).toMatchObject({ id: 'A7', responded: false });
});

it('hides, shows and marks an alert for one person alone', async () => {
  const { http, signIn } = client;
  const [ann, sam] = await Promise.all(
    ['ann@acme.test', 'sam@acme.test'].map(async (address) =>
      bearer((await signIn({ address }))[0]?.access_token),
    ),
  );
  const list = async (session = ann) => (await http.get(`${qarn}/api/notifications/visible`, session)).data;
  await http.post(`${qarn}/api/notifications/hide`, ['A9', 'A8'], ann);
  await http.post(`${qarn}/api/notifications/unhide`, ['A8'], ann);
  await http.put(`${qarn}/api/notifications/A7/read`, {}, ann);
  expect(await list()).toHaveLength(9);
  expect((await list())[0]).toMatchObject({ id: 'A7', read: true });
  expect(await list(sam)).toHaveLength(10);
  expect((await list(sam))[0].read).toBe(false);
});

it('opens a file only to whom it may', async () => {
  const files = '/services/Prod/vaultel/api/Files';
  const { headers } = await openConsole();
  const ask = (path: string, options = {}) => client.http.get(`${files}/${path}`, options);
  const asSam = { headers, responseType: 'arraybuffer' };
  const statuses = ['plan/metadata', 'gone/metadata', 'secret/metadata'].map(
    async (path) => (await ask(path, asSam)).status,
  );
  expect(await Promise.all(statuses)).toEqual([200, 404, 403]);
  expect((await ask('plan/metadata')).status).toBe(401);
  expect(String((await ask('plan/preview', asSam)).data.subarray(0, 5))).toBe('%PDF-');
  expect((await ask('photo?v=2', asSam)).data.subarray(0, 2)).toEqual(Buffer.from([0xff, 0xd8]));
});

it('tells a console that knows nothing yet at once what there is', async () => {
  const fresh = await startServices({ port: 0 });
  const { http, signInAtConsole } = createTestClient(fresh.port);
  const token = await signInAtConsole('sam', 'acme');
  const headers = { ...bearer(token).headers, Host: 'acme.console.alerts.localhost' };
  const { data } = await http.get('/console/api/alerts?revision=', { headers, timeout: 5000 });
  await fresh.close();
  expect(data.receivers).toContainEqual(expect.objectContaining({ name: 'Ann Lee' }));
});
