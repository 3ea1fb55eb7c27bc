import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { send, sentKinds } from '../../core/sent/sent';
import type { Outcome, SentWork } from '../../core/sent/types';
import { Time } from '../../core/utils/dayjs';
import { setPanicStatus } from '../../safety/panic/panicAlertsRIReducer';
import { setSOSTimerRun } from '../../safety/state/sosTimerReducer';
import { SignOutDialog } from './SignOutDialog';

it('names a half-written report, and discards it when the person says so', async () => {
  const { accountId } = (await startApp()).getState().sentReducer;
  const draft = { accountId, keptAt: 0, detail: { id: '1', title: 'Smoke in the hall' }, photos: [] };
  phone.secrets.set('INCIDENT_DRAFT', JSON.stringify(draft));
  render(<SignOutDialog onConfirm={jest.fn()} onCancel={jest.fn()} />);
  await screen.findByText(/Smoke in the hall.* It waits on this phone/);
  fireEvent.press(screen.getByText(/^DISCARD/));
  expect(screen.queryByText(/Smoke/)).toBeNull();
  await waitFor(() => expect(phone.secrets.has('INCIDENT_DRAFT')).toBe(false));
});

it('says that others still believe the person in danger', async () => {
  const app = await startApp();
  app.dispatch(setPanicStatus(true));
  render(<SignOutDialog onConfirm={jest.fn()} onCancel={jest.fn()} />);
  expect(await screen.findByText('Emergency SOS Active')).toBeTruthy();
});

it('keeps the time that a running timer has left in its order in Arabic', async () => {
  const app = await startApp();
  phone.isRTL = true;
  const timeStampEnd = new Date(Date.now() + 30.5 * Time.minute).toISOString();
  const timer = {
    eventTimerId: 't',
    timeStampStart: '',
    timeStampEnd,
    timeZoneStr: 'UTC',
    eventTimerType: 1,
  };
  app.dispatch(setSOSTimerRun(timer));
  render(<SignOutDialog onConfirm={jest.fn()} onCancel={jest.fn()} />);
  expect(await screen.findByText(/\u206830 Minutes \d+ Seconds Remaining\u2069$/)).toBeTruthy();
});

it('is silent about an answer that nobody has confirmed when a newer one has arrived', async () => {
  const app = await startApp();
  const outcomes: Outcome[] = [{ fate: 'unknown', next: 'ask' }, { fate: 'taken' }];
  const work = { send: () => () => Promise.resolve(outcomes.shift()) } as SentWork<'checkOut'>;
  sentKinds.fill({ checkOut: () => Promise.resolve(work) });
  const answer = (what: string) => send('checkOut', { what, content: null, subject: 'Fire drill' });
  await app.dispatch(answer('I need help'));
  const { unmount } = render(<SignOutDialog onConfirm={jest.fn()} onCancel={jest.fn()} />);
  expect(await screen.findByText(/I need help/)).toBeTruthy();
  unmount();
  await app.dispatch(answer('I am on my way'));
  render(<SignOutDialog onConfirm={jest.fn()} onCancel={jest.fn()} />);
  expect(screen.queryByText(/I need help|on my way/)).toBeNull();
});
