import { act, fireEvent, screen } from '@testing-library/react-native';
import { ActivityIndicator, Keyboard } from 'react-native';

import { alerts } from '../../../services/data/alerts';
import { render } from '../../../test/render';
import { replyOf } from '../../../test/replyOf';
import { testProperties } from '../../components/styles/testProperties';
import { sentKinds } from '../../core/sent/sent';
import { closeCurrentModalPopup } from '../../core/store/modalActions';
import { setIsConnected } from '../../core/store/networkReducer';
import { sleep } from '../../core/utils/withTimeout';
import { joinFeatures } from '../../start/joinFeatures';
import { NotificationApiService } from '../api/NotificationApiService';
import { MessageAndResponseCard } from '../detail/MessageAndResponseCard';
import { loadAlertDetailSuccess } from '../shared/alertDetailReducer';
import { shapeAlert } from '../shared/shapeAlert';
import type { AlertDetailRecord } from '../types';

const send = jest.spyOn(NotificationApiService, 'sendNotificationRespond');
const accepted = replyOf(200, { success: true });

const everyAnswer = alerts(0).find(({ id }) => id === 'A7')?.options;
const fireDrill: AlertDetailRecord = {
  id: 'A7',
  recipientId: 'R1',
  context: 'c-1',
  message: 'Leave the building',
  options: everyAnswer as AlertDetailRecord['options'],
};

const find = (id: string) => screen.queryByTestId(testProperties(id).testID ?? '');
const element = (id: string) => screen.getByTestId(testProperties(id).testID ?? '');
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** A press on an id, or a text typed into it. Every step is left time to show the next dialog. */
const run = async (steps: readonly (string | [id: string, text: string])[]) => {
  for (const step of steps) {
    if (typeof step === 'string') fireEvent.press(element(step));
    else fireEvent.changeText(element(step[0]), step[1]);
    await wait(1000);
  }
};

const open = (alert = fireDrill) => {
  const store = joinFeatures();
  store.dispatch(setIsConnected(true));
  store.dispatch(loadAlertDetailSuccess({ data: alert }));
  render(<MessageAndResponseCard />);
  return store;
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-01-05T14:05:00') });
  send.mockReset().mockResolvedValue(accepted);
  jest.spyOn(NotificationApiService, 'getAlertDetail').mockResolvedValue({ fate: 'unknown' });
});

const reply = 'btnReplyButton';
const [safe, onTheWay, callMe, join] = [0, 1, 2, 3].map((place) => `grpAlertResponse${place}`) as [
  string,
  string,
  string,
  string,
];

it.each([
  ['a plain answer', [reply, safe], 1, [{ response: 1, freeForm: null }], 'Safe'],
  ['a conference', [reply, join], 4, [{ response: 4, freeForm: null }], 'Join the call'],
  [
    'a choice, a text and a time',
    [
      ...[reply, onTheWay, 'grpMultipleChoiceResponse0'],
      ['inpFreeFormText', 'on my way'],
      ...['btnNextResponse', 'btnSubmitResponse'],
    ],
    2,
    [
      { response: 2, freeForm: null },
      { response: 1, freeForm: null },
      { freeForm: 'on my way' },
      { freeForm: '14:05' },
    ],
    'On the way\nBy car\non my way\n2:05 PM',
  ],
  [
    'a choice without further questions',
    [reply, onTheWay, 'grpMultipleChoiceResponse1'],
    2,
    [
      { response: 2, freeForm: null },
      { response: 2, freeForm: null },
    ],
    'On the way\nOn foot',
  ],
  [
    'a phone number with its country',
    [reply, callMe, ['inpDetailsPhoneNumber', '(202) 555-0123'], 'btnNextResponse', 'btnSubmitResponse'],
    3,
    [{ response: 3, freeForm: null }, { freeForm: '+12025550123' }, { freeForm: '14:05' }],
    'Call me\n+12025550123\n2:05 PM',
  ],
] as [string, (string | [string, string])[], number, unknown[], string][])(
  'sends %s once, as it was confirmed',
  async (_name, steps, response, chosenResponses, confirmed) => {
    open();
    await run(steps);
    expect(element('txtPopupDescription2')).toHaveTextContent(confirmed);
    expect(send).not.toHaveBeenCalled();
    await run(['btnConfirm']);
    expect(send).toHaveBeenCalledTimes(1);
    expect(send.mock.calls[0]?.[0]).toMatchObject({
      notificationId: 'A7',
      recipientId: 'R1',
      context: 'c-1',
      response,
      chosenResponses,
    });
    expect(find('btnReplySubmitted')).toBeTruthy();
  },
);

it.each([
  [
    '"no further question"',
    { options: [{ ...everyAnswer?.[0], followup: { followupType: 0, text: null } }] },
  ],
  ['"the first one"', { options: [{ ...everyAnswer?.[0], index: undefined }] }],
  ['"no answer yet"', { closed: '0', responded: 'false' }],
])('takes an answer, however the service writes %s', async (_what, written) => {
  open(shapeAlert({ ...fireDrill, ...written }));
  await run([reply, safe, 'btnConfirm']);
  expect(send).toHaveBeenCalledTimes(1);
});

it('asks nobody for a reply who has said to be safe, and takes a call for help after it', async () => {
  open({ ...fireDrill, isRIFeed: true, sentOn: Date.now() - 60_000 });
  const slow = { send: () => () => sleep(5000).then(() => ({ fate: 'taken' }) as const) };
  sentKinds.fill({ safe: () => Promise.resolve(slow) });
  const isBusy = () => screen.UNSAFE_queryByType(ActivityIndicator) !== null;
  expect([find('txtReplyRequired') !== null, isBusy()]).toEqual([true, false]);
  await run([reply, safe]);
  expect(isBusy()).toBe(true);
  expect(element(reply)).toBeEnabled();
  await wait(5000);
  expect(isBusy()).toBe(false);
  expect(find('txtReplyRequired')).toBeNull();
  expect(find(reply)).toBeTruthy();
});

it('keeps what was typed until the service has taken the answer', async () => {
  send.mockResolvedValueOnce({ fate: 'unknown' });
  open();
  const steps = [reply, callMe];
  await run([...steps, ['inpDetailsPhoneNumber', '5550100123'], 'btnNextResponse', 'btnSubmitResponse']);
  await run(['btnConfirm']);
  expect(find('btnReplySubmitted')).toBeNull();
  await run(steps);
  expect(element('inpDetailsPhoneNumber').props.value).toBe('5550100123');
});

it('shows a late answer at no other alert', async () => {
  let taken: (outcome: typeof accepted) => void = () => undefined;
  send.mockReturnValueOnce(new Promise((resolve) => (taken = resolve)));
  const store = open();
  await run([reply, safe, 'btnConfirm']);
  act(() => void store.dispatch(loadAlertDetailSuccess({ data: { ...fireDrill, id: 'A8' } })));
  await run([reply]);
  taken(accepted);
  await wait(100);
  expect(find('btnReplySubmitted')).toBeNull();
  await run([safe, 'btnConfirm']);
  expect(send.mock.calls[1]?.[0].notificationId).toBe('A8');
  expect(find('btnReplySubmitted')).toBeTruthy();
});

it('takes one answer to a question, however often it is tapped', async () => {
  open();
  await run([reply, onTheWay]);
  const onFoot = element('grpMultipleChoiceResponse1');
  fireEvent.press(onFoot);
  fireEvent.press(onFoot);
  await wait(1000);
  await run(['btnConfirm']);
  expect(send.mock.calls[0]?.[0].chosenResponses).toHaveLength(2);
});

it('shows the halves of the day at every minute', async () => {
  jest.setSystemTime(new Date('2026-01-05T14:13:00'));
  open();
  await run([reply, callMe, ['inpDetailsPhoneNumber', '5550100123'], 'btnNextResponse']);
  expect(find('conHalfItemPM')).toBeTruthy();
});

it('takes no number that nobody can call, and no text of blanks', async () => {
  open();
  await run([reply, callMe, ['inpDetailsPhoneNumber', '1234'], 'btnNextResponse']);
  expect(find('txtPhoneNumberError')).toBeTruthy();
  await run(['btnResponseCancel', reply, onTheWay, 'grpMultipleChoiceResponse0', ['inpFreeFormText', '  ']]);
  expect(element('btnNextResponse')).toBeDisabled();
});

it.each([
  ['1234', 0],
  ['5550100123', 1],
])('leaves the keyboard with the number %s: %s', async (number, times) => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockReset();
  open();
  await run([reply, callMe, ['inpDetailsPhoneNumber', number]]);
  fireEvent(element('inpDetailsPhoneNumber'), 'submitEditing');
  await wait(100);
  expect(dismiss).toHaveBeenCalledTimes(times);
});

it('begins every question with an empty answer', async () => {
  const text = (id: string, followup: unknown = null) => ({
    followupType: 2,
    text: id,
    freeForm: { freeFormType: 4, optionHistoryId: id, followup },
  });
  const options = [{ optionHistoryId: 'o', text: 'O', index: 1, followup: text('first', text('second')) }];
  open({ ...fireDrill, options: options as AlertDetailRecord['options'] });
  await run([reply, safe, ['inpFreeFormText', 'one'], 'btnNextResponse']);
  expect(element('txtFreeFormModalText')).toHaveTextContent('second');
  expect(element('inpFreeFormText').props.value).toBe('');
  await run(['btnSubmitResponse']);
  expect(find('btnConfirm')).toBeNull();
});

it.each([
  ['CANCEL', (press: (id: string) => void) => press('btnResponseCancel')],
  [
    'another alert',
    (_press: unknown, store: ReturnType<typeof open>) => store.dispatch(closeCurrentModalPopup(true)),
  ],
])('drops the step that waits when %s ends the reply', async (_name, leave) => {
  const store = open();
  await run([reply]);
  fireEvent.press(element(join));
  act(() => void leave((id) => fireEvent.press(element(id)), store));
  await wait(1000);
  await run([reply]);
  expect(find('btnConfirm')).toBeNull();
  expect(store.getState().notificationReducer.forceClose).toBe(false);
});

it('keeps what was typed while another alert is read', async () => {
  const store = open();
  await run([reply, callMe, ['inpDetailsPhoneNumber', '5550100123']]);
  act(() => void store.dispatch(closeCurrentModalPopup(true)));
  await wait(1000);
  expect(find('inpDetailsPhoneNumber')).toBeNull();
  await run([reply, callMe]);
  expect(element('inpDetailsPhoneNumber').props.value).toBe('5550100123');
});

it('leads to the countries of a number without a network, too', async () => {
  const store = open();
  await run([reply, callMe]);
  act(() => void store.dispatch(setIsConnected(false)));
  await run(['btnDetailsCountryCode']);
  expect(find('inpDetailsPhoneNumber')).toBeNull();
});

it('confirms nothing without a network', async () => {
  const store = open();
  await run([reply, safe]);
  act(() => void store.dispatch(setIsConnected(false)));
  await run(['btnConfirm']);
  expect(send).not.toHaveBeenCalled();
  act(() => void store.dispatch(setIsConnected(true)));
  await run(['btnConfirm']);
  expect(send).toHaveBeenCalledTimes(1);
});
