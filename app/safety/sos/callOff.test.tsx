import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { type Caller, startCaller } from '../../../test/startCaller';
import { GlobalDialog } from '../../components/dialogs/GlobalDialog';
import { showModal } from '../../components/dialogs/showModal';
import { resumeSent } from '../../core/sent/resumeSent';
import { sleep } from '../../core/utils/withTimeout';
import { askStatus } from '../panic/askStatus';
import { cancelCall, iAmSafe, needsHelp, senRIResponse } from '../panic/senRIResponse';
import { touchSOS } from '../state/sosReducer';
import { doSendSOSNotification } from './sendSOS';
import { SOSModal } from './SOSModal';

it.each([
  ['CLOSE says nothing', 'CLOSE', []],
  ['CANCEL says that no help is wanted', 'CANCEL', [{ ci: '1' }]],
])('%s while a panic is under way', async (_case, button, said) => {
  const app = await startCaller();
  await app.reply({ method: 'PUT', path: '/users/_myself', delayMs: 1000 });
  await app.call('panic');
  phone.setAppState('active');
  render(<SOSModal isVisible panicNumber emergencyNumbers={null} onCancel={jest.fn()} />);
  fireEvent.press(screen.getByText(button));
  const sayings = async () => (await app.calls('panic')).slice(1).map(({ query }) => query);
  await waitFor(async () => expect(await sayings()).toEqual(said));
  await waitFor(() => expect(app.getState().sentReducer.mine.at(-1)?.fate).toBe('taken'));
  expect(await sayings()).toEqual(said);
});

it('CLOSE leaves a panic standing that a broken service may have', async () => {
  const app = await startCaller();
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 500 });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  render(<SOSModal isVisible panicNumber emergencyNumbers={null} onCancel={jest.fn()} />);
  fireEvent.press(screen.getByText('CLOSE'));
  await app.dispatch(resumeSent());
  expect((await app.calls('panic')).map(({ body }) => body)).toEqual([{ panicked: '1' }, { panicked: '1' }]);
});

const cancel = async () => {
  render(<SOSModal isVisible emergencyNumbers={null} onCancel={jest.fn()} />);
  expect(screen.getByText('CLOSE')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('CANCEL'));
};

/** Its one button stops the timer: nobody may think that it only puts the dialog away. */
const cancelTimer = async () => {
  render(<SOSModal isVisible countdown={9} emergencyNumbers={null} onCancel={jest.fn()} />);
  expect(screen.queryByText('CLOSE')).toBeNull();
  fireEvent.press(screen.getByText('CANCEL'));
};

it.each([
  ['CANCEL', cancel],
  ['CANCEL in the last seconds of a timer', cancelTimer],
  ['"I am safe"', (app: Caller) => void app.dispatch(senRIResponse(iAmSafe))],
])('%s ends a call that nobody has heard yet', async (_case, end) => {
  const app = await startCaller();
  phone.setNetwork(false);
  await app.call('sos');
  await waitFor(() => expect(app.dialog().title).toBe('Not sent'));
  phone.setAppState('active');
  await end(app);
  phone.setNetwork(true);
  await waitFor(async () => expect((await app.requests()).length).toBeGreaterThan(0));
  expect(await app.calls('sos')).toEqual([]);
});

/** On another phone, or at the security desk. */
const endElsewhere = async (app: Caller) => {
  await (
    await app.dispatch(senRIResponse(needsHelp))
  ).arrival;
  await app.reply({ method: 'GET', path: '/users/_myself', body: { panicked: 0 } });
  await app.dispatch(askStatus());
};

it.each([
  ['they are safe', (app: Caller) => app.dispatch(senRIResponse(iAmSafe))],
  ['somebody else has ended it', endElsewhere],
])('sends no SOS with a better place once %s', async (_case, end) => {
  phone.position = { latitude: 43.3, longitude: 5.4, accuracy: 2500 };
  const app = await startCaller();
  await app.dispatch(doSendSOSNotification());
  expect(app.getState().sentReducer.mine.at(-1)?.next).toBe('follow');
  await end(app);
  phone.moveTo({ latitude: 43.2965, longitude: 5.3698, accuracy: 8 });
  // The phone looks every two seconds.
  await sleep(2500);
  expect(await app.calls('sos')).toHaveLength(1);
});

it('CANCEL ends a panic that may have arrived', async () => {
  const app = await startCaller();
  await app.reply({ method: 'PUT', path: '/users/_myself', drop: true });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  app.press(1);
  render(<SOSModal isVisible panicNumber emergencyNumbers={null} onCancel={jest.fn()} />);
  fireEvent.press(screen.getByText('CANCEL'));
  // Until then it may have gone out once more.
  await waitFor(async () => expect((await app.calls('panic')).at(-1)?.query).toEqual({ ci: '1' }));
});

it('calls nothing "not sent" that may have arrived at an earlier try, and CANCEL ends that, too', async () => {
  const app = await startCaller();
  await app.reply({ method: 'PUT', path: '/users/_myself', status: 500, isDone: true });
  await app.call('panic');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  phone.setNetwork(false);
  await app.dispatch(resumeSent());
  expect(app.dialog().title).toBe('Not confirmed');
  await app.dispatch(cancelCall());
  phone.setNetwork(true);
  await waitFor(async () => expect((await app.calls('panic')).at(-1)?.query).toEqual({ ci: '1' }));
});

it('calls no SOS "not sent" after TRY AGAIN that may have arrived before', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', status: 500, isDone: true });
  await app.call('sos');
  phone.setAppState('active');
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
  phone.setNetwork(false);
  app.press(0);
  expect(app.dialog().title).toBeUndefined();
  await waitFor(() => expect(app.dialog().title).toBe('Not confirmed'));
});

it.each([
  ['has arrived', {}, 'SOS Alert Sent'],
  ['may have arrived', { isDone: true, drop: true }, 'Not confirmed'],
])('says that an SOS %s which CANCEL could not call back', async (_case, answer, title) => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', delayMs: 1000, ...answer });
  await app.call('sos');
  await waitFor(async () => expect(await app.calls('sos')).toHaveLength(1));
  await app.dispatch(cancelCall());
  expect(app.dialog().title).toBeUndefined();
  await waitFor(() => expect(app.dialog().title).toBe(title));
  app.press(0);
  expect(app.dialog().title).toBeUndefined();
});

it('keeps what is lighter than a call for help away from the finger on the slider', async () => {
  const app = await startCaller();
  app.dispatch(showModal({ id: 'photos', title: 'Photos', weight: 'notSent' }));
  app.dispatch(touchSOS(true));
  render(<GlobalDialog />);
  expect(screen.queryByText('Photos')).toBeNull();
  act(() => void app.dispatch(touchSOS(false)));
  expect(screen.getByText('Photos')).toBeVisible();
});

it('declares a panic anew when CANCEL has ended one that was still on its way', async () => {
  const app = await startCaller();
  await app.reply({ method: 'PUT', path: '/users/_myself', delayMs: 1000 });
  await app.call('panic');
  await app.dispatch(cancelCall());
  await app.call('panic');
  const declared = async () => (await app.calls('panic')).filter(({ query }) => !query.ci);
  await waitFor(async () => expect(await declared()).toHaveLength(2));
});

it('declares a panic anew when the last one was ended on another phone', async () => {
  const app = await startCaller();
  const findPanic = () => app.getState().sentReducer.mine.find(({ kind }) => kind === 'panic');
  await app.call('panic');
  await waitFor(() => expect(findPanic()?.fate).toBe('taken'));
  await app.call('panic');
  expect(await app.calls('panic')).toHaveLength(1);
  await app.reply({ method: 'GET', path: '/users/_myself', body: { panicked: 0 }, times: 9 });
  await app.dispatch(askStatus());
  await app.call('panic');
  await waitFor(async () => expect(await app.calls('panic')).toHaveLength(2));
});
