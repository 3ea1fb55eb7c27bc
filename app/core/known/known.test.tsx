import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { type App, startApp } from '../../../test/startApp';
import { WhenKnown } from '../../components/screen/WhenKnown';
import { Text } from '../../components/text/Text';
import { appStateManager } from '../lifecycle/appStateManager';
import { Time } from '../utils/dayjs';
import { joinKnown, readKnown } from './known';
import { expectNews } from './knownReducer';
import { followKnown, learn } from './learn';
import { useLoaded } from './useLoaded';

let app: App;
beforeEach(async () => {
  app = await startApp();
});

const known = (items: string[] = []) => readKnown(app.getState(), 'communityAlerts', items);

it('knows that there is none only when the service has said so', async () => {
  expect(known()).toEqual({ value: undefined, load: 'unasked' });
  await app.dispatch(learn('communityAlerts', async () => false));
  expect(known()).toEqual({ value: undefined, load: 'failed' });
  await app.dispatch(learn('communityAlerts', async () => true));
  expect(known()).toEqual({ value: [], load: 'done' });
  await app.dispatch(learn('communityAlerts', () => Promise.reject(new Error('no reply'))));
  expect(known()).toEqual({ value: [], load: 'failed' });
  app.dispatch(expectNews('communityAlerts'));
  expect(known()).toEqual({ value: undefined, load: 'failed' });
  // What lies on the phone is known without any answer.
  expect(known(['Fire']).value).toEqual(['Fire']);
});

it('counts the newest question alone, and asks again when the network returns', async () => {
  followKnown();
  let end: (hasAnswered: boolean) => void = () => undefined;
  const slow = app.dispatch(learn('communityAlerts', () => new Promise((resolve) => (end = resolve))));
  const ask = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  await app.dispatch(learn('communityAlerts', ask));
  end(true);
  await slow;
  expect(known().load).toBe('failed');
  phone.setNetwork(false);
  phone.setNetwork(true);
  await new Promise(setImmediate);
  expect([ask.mock.calls.length, known().load]).toEqual([2, 'done']);
});

it('asks anew when the person returns, but for nothing that is younger than a minute', async () => {
  appStateManager.subscribe();
  followKnown();
  const returned = jest.fn();
  const ask = jest.fn().mockResolvedValue(true);
  const askForScreen = jest.fn<Promise<string>, []>().mockResolvedValueOnce('Oslo').mockResolvedValue('Rome');
  await app.dispatch(learn('communityAlerts', ask));
  const Trip = () => <Text>{useLoaded(askForScreen).value}</Text>;
  render(<Trip />);
  await screen.findByText('Oslo');
  appStateManager.addAppStateListener(returned);

  phone.setAppState('active');
  await waitFor(() => expect(returned).toHaveBeenCalled());
  expect([ask, askForScreen].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  const later = Date.now() + 2 * Time.minute;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  phone.setAppState('active');
  expect(await screen.findByText('Rome')).toBeTruthy();
  expect(ask).toHaveBeenCalledTimes(2);
  clock.mockRestore();
  appStateManager.removeAppStateListener(returned);
});

it('says after a while that no answer comes, and takes it when it comes', async () => {
  jest.useFakeTimers();
  let end: (hasAnswered: boolean) => void = () => undefined;
  const slow = app.dispatch(learn('communityAlerts', () => new Promise((resolve) => (end = resolve))));
  jest.advanceTimersByTime(20_000);
  expect(known().load).toBe('failed');
  end(true);
  await slow;
  expect(known()).toEqual({ value: [], load: 'done' });
});

it('locks nobody in on a screen, either: what comes after the failure is shown', async () => {
  jest.useFakeTimers();
  let end: (name: string) => void = () => undefined;
  const Trip = () => {
    const trip = useLoaded(() => new Promise<string>((resolve) => (end = resolve)));
    return (
      <WhenKnown of={trip} none={null} onRetry={trip.loadAgain}>
        {(name) => <Text>{name}</Text>}
      </WhenKnown>
    );
  };
  render(<Trip />);
  await act(async () => jest.advanceTimersByTime(20_000));
  expect(screen.getByText('TRY AGAIN')).toBeOnTheScreen();
  await act(async () => end('Oslo'));
  expect(screen.getByText('Oslo')).toBeOnTheScreen();
});

it.each([
  ['all have answered', ['done', []], ['done', []], ['done', []]],
  ['one has failed', ['done', []], ['failed', undefined], ['failed', undefined]],
  ['one is awaited', ['failed', undefined], ['running', undefined], ['running', undefined]],
  ['one has something', ['done', ['a']], ['failed', undefined], ['failed', ['a']]],
] as const)('joins several services: %s', (_case, first, second, [load, value]) => {
  const toKnown = ([each, items]: typeof first | typeof second) => ({ load: each, value: items });
  expect(joinKnown<string>(toKnown(first), toKnown(second))).toEqual({ load, value });
});

it('draws each state of what a screen loads', async () => {
  const answers: (string[] | undefined)[] = [undefined, [], ['Oslo']];
  const Trips = () => {
    const { loadAgain, ...trips } = useLoaded(async () => answers.shift());
    return (
      <WhenKnown of={trips} none={<Text onPress={loadAgain}>No trips</Text>} onRetry={loadAgain}>
        {([trip]) => <Text>{trip}</Text>}
      </WhenKnown>
    );
  };
  render(<Trips />);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  fireEvent.press(await screen.findByText('TRY AGAIN'));
  fireEvent.press(await screen.findByText('No trips'));
  expect(await screen.findByText('Oslo')).toBeTruthy();
});
