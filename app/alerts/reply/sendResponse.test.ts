import { alerts } from '../../../services/data/alerts';
import { type ChosenResponse as Chosen, readAnswers } from '../../../services/qarn/readAnswers';
import type { AnswerOption } from '../../../services/store/types';
import { phone } from '../../../test/phone';
import { replyOf } from '../../../test/replyOf';
import { startApp } from '../../../test/startApp';
import { authorizationManager } from '../../core/network/authorizationManager';
import { restoreSent } from '../../core/sent/keepSent';
import { resumeSent } from '../../core/sent/resumeSent';
import type { AppDispatch, RootState } from '../../core/store/types';
import { Time } from '../../core/utils/dayjs';
import { sleep } from '../../core/utils/withTimeout';
import { joinFeatures } from '../../start/joinFeatures';
import { NotificationApiService } from '../api/NotificationApiService';
import { readShownAlert } from '../detail/readShownAlert';
import { loadAlertDetail, showAlert } from '../detail/showAlert';
import {
  loadAlertDetailSuccess,
  updateResponseBody,
  updateSelectedOption,
} from '../shared/alertDetailReducer';
import { type AlertAnswer, type AlertDetailRecord, type ChosenResponse, RespondType } from '../types';
import { confirmReply, sendResponse } from './sendResponse';
import { readAnswer } from './sentAnswers';

const options = alerts(0).find(({ id }) => id === 'A7')?.options as AnswerOption[];
const alert = { id: 'A7' };
type Pick = ChosenResponse[];
const pick = (response: number): ChosenResponse => ({ response, freeForm: null });
const safe = [pick(1)];
const onFoot = [pick(2), pick(2)];

const callMe = (number: string, time = '14:05'): Pick => [pick(3), { freeForm: number }, { freeForm: time }];

/** What the service holds in the end, and how it treats the next answers: when they arrive, and whether it replies. */
let held: Pick | undefined;
let ways: { arrivesAfterMs: number; isLost?: boolean }[];
/** Some services only say that there is an answer. */
let tellsAnswer: boolean;
let isClosed: boolean;

const lostAfterMs = 15_000;

const take = async ({ chosenResponses }: AlertAnswer) => {
  const { arrivesAfterMs, isLost } = ways.shift() ?? { arrivesAfterMs: 100 };
  const arrival = sleep(arrivesAfterMs).then(() => void (held = chosenResponses));
  await (isLost ? sleep(lostAfterMs) : arrival);
  return isLost ? replyOf<{ success: boolean }>(504) : replyOf(200, { success: true });
};

const describe = (): AlertDetailRecord => ({
  id: 'A7',
  options: options as AlertDetailRecord['options'],
  responded: Boolean(held),
  closed: isClosed,
  responses: held && tellsAnswer ? readAnswers(options, held as Chosen[]) : undefined,
});

let dispatch: AppDispatch;
let getState: () => RootState;
let openDialog: () => string | null;
let putAway: () => unknown;
let title: () => string | undefined;

const start = () => {
  const store = joinFeatures();
  dispatch = store.dispatch;
  getState = store.getState;
  openDialog = () => store.getState().alertDetailReducer.openDialog;
  putAway = () => store.getState().modalReducer.uiModalConfig.listButtons?.at(-1)?.onPressButton?.();
  title = () => {
    const { shouldUIModalBeShown, uiModalConfig } = store.getState().modalReducer;
    return shouldUIModalBeShown ? uiModalConfig.title : undefined;
  };
};

/** The phone ends the application with all that it was waiting for, and the person opens it again. */
const restart = async (closedMs = 0) => {
  const now = Date.now() + closedMs;
  // Sets the clock back, too.
  jest.clearAllTimers();
  jest.setSystemTime(now);
  // What the last run still waits for comes to nothing.
  await authorizationManager.clearAll();
  start();
  await dispatch(restoreSent());
  void dispatch(resumeSent());
  await jest.advanceTimersByTimeAsync(100);
};

beforeEach(() => {
  jest.useFakeTimers();
  [held, ways, tellsAnswer, isClosed] = [undefined, [], true, false];
  jest.spyOn(NotificationApiService, 'sendNotificationRespond').mockReset().mockImplementation(take);
  jest
    .spyOn(NotificationApiService, 'getAlertDetail')
    .mockImplementation(async () => replyOf(200, describe()));
  start();
});

const tryAgain = async () => {
  getState().modalReducer.uiModalConfig.listButtons?.[0]?.onPressButton?.();
  await jest.advanceTimersByTimeAsync(1000);
};

/** Gives an answer and waits until the person knows what has become of it. */
const answer = async (chosenResponses: Pick) => {
  const sending = dispatch(sendResponse(alert, { response: 1, chosenResponses }, 'Mine'));
  await jest.advanceTimersByTimeAsync(lostAfterMs + 100);
  return (await sending) === 'taken';
};

it('calls a slow answer unconfirmed, and sends a newer one again that it has replaced', async () => {
  ways = [{ arrivesAfterMs: 40_000, isLost: true }];
  expect(await answer(safe)).toBe(false);
  expect(title()).toBe('Not confirmed');
  expect(await answer(onFoot)).toBe(true);
  expect(held).toBe(onFoot);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(held).toBe(safe);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(held).toBe(onFoot);
});

it('sends a newer answer again, too, after a TRY AGAIN without a network', async () => {
  ways = [{ arrivesAfterMs: 40_000, isLost: true }];
  await answer(safe);
  const { sendNotificationRespond } = NotificationApiService;
  jest.mocked(sendNotificationRespond).mockResolvedValueOnce({ fate: 'unknown', hasStayed: true });
  await tryAgain();
  expect(await answer(onFoot)).toBe(true);
  await jest.advanceTimersByTimeAsync(90_000);
  expect(held).toBe(onFoot);
});

it('sends the newest answer again when the alert is opened after a very slow one has replaced it', async () => {
  ways = [{ arrivesAfterMs: 90_000, isLost: true }];
  await answer(safe);
  await answer(onFoot);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(held).toBe(safe);
  void dispatch(showAlert(alert, () => true));
  await jest.advanceTimersByTimeAsync(1000);
  expect(held).toBe(onFoot);
  expect(phone.secrets.has('SENT')).toBe(false);
});

it.each([
  ['another number', callMe('5550100222')],
  ['another time', callMe('5550100111', '15:00')],
  ['another choice', onFoot],
])('sends %s though the first answer has arrived without a reply', async (_name, corrected) => {
  ways = [{ arrivesAfterMs: 15_050, isLost: true }];
  await answer(callMe('5550100111'));
  expect(await answer(corrected)).toBe(true);
  expect(held).toBe(corrected);
});

it.each([
  ['given again', () => answer(callMe('5550100111'))],
  ['sent again with TRY AGAIN', () => tryAgain()],
])('sends nothing twice that has arrived: an answer %s', async (_way, repeat) => {
  ways = [{ arrivesAfterMs: 16_000, isLost: true }];
  await answer(callMe('5550100111'));
  await jest.advanceTimersByTimeAsync(1000);
  await repeat();
  expect(readAnswer(getState(), { ...describe(), responded: false })).toBe('taken');
  expect(NotificationApiService.sendNotificationRespond).toHaveBeenCalledTimes(1);
});

it('finds it after TRY AGAIN also in a closed alert that only tells that there is an answer', async () => {
  [ways, tellsAnswer] = [[{ arrivesAfterMs: 16_000, isLost: true }], false];
  await answer(safe);
  await jest.advanceTimersByTimeAsync(1000);
  isClosed = true;
  await tryAgain();
  expect(title()).toBeUndefined();
  expect(readAnswer(getState(), { ...describe(), responded: false })).toBe('taken');
});

it('sends the newest answer again also when the application was closed meanwhile', async () => {
  ways = [{ arrivesAfterMs: 40_000, isLost: true }];
  await answer(safe);
  await answer(onFoot);
  await restart();
  await restart();
  held = safe;
  await jest.advanceTimersByTimeAsync(40_000);
  expect(held).toEqual(onFoot);
  await restart();
  expect(title()).toBeUndefined();
});

it('tells nobody of an answer whose session has ended meanwhile, and asks about it in the next', async () => {
  void dispatch(sendResponse(alert, { response: 1, chosenResponses: safe }, 'Safe'));
  await jest.advanceTimersByTimeAsync(50);
  held = undefined;
  jest.spyOn(NotificationApiService, 'getAlertDetail').mockImplementationOnce(async () => {
    await authorizationManager.clearAll();
    return { fate: 'unknown' };
  });
  await restart();
  expect(title()).toBeUndefined();
  await restart();
  expect(title()).toBe('Not confirmed');
});

it.each([
  ['says nothing of one that has arrived', 0, safe, undefined],
  ['tells of one that may still arrive', 0, undefined, 'Not confirmed'],
  ['tells of one that has not arrived', 120_000, undefined, 'Not sent'],
])('after a start %s', async (_name, closedMs, arrived, told) => {
  void dispatch(sendResponse(alert, { response: 1, chosenResponses: safe }, 'Safe'));
  await jest.advanceTimersByTimeAsync(50);
  held = arrived;
  await restart(closedMs);
  expect(title()).toBe(told);
  expect(NotificationApiService.sendNotificationRespond).toHaveBeenCalledTimes(1);
  // Until the person has put the message away, it comes again.
  await restart();
  expect(title()).toBe(told);
  putAway();
  await jest.advanceTimersByTimeAsync(50);
  await restart();
  expect(title()).toBeUndefined();
});

it('takes the message about an answer back that arrives after all', async () => {
  ways = [{ arrivesAfterMs: 20_000, isLost: true }];
  await answer(safe);
  expect(title()).toBe('Not confirmed');
  await jest.advanceTimersByTimeAsync(10_000);
  void dispatch(resumeSent());
  await jest.advanceTimersByTimeAsync(100);
  expect(title()).toBeUndefined();
});

it('sends an answer by itself that never left the phone, also when the person has read so', async () => {
  const { sendNotificationRespond } = NotificationApiService;
  jest.mocked(sendNotificationRespond).mockResolvedValueOnce({ fate: 'unknown', hasStayed: true });
  await answer(safe);
  expect(title()).toBe('Not sent');
  putAway();
  void dispatch(resumeSent());
  await jest.advanceTimersByTimeAsync(1000);
  expect(held).toBe(safe);
  expect(readAnswer(getState(), { ...describe(), responded: false })).toBe('taken');
});

it.each([
  ['the answer itself', true],
  ['only that there is one', false],
])(
  'leaves an answer from elsewhere alone when the alert tells %s, until the person wants theirs',
  async (_case, tells) => {
    tellsAnswer = tells;
    const { sendNotificationRespond } = NotificationApiService;
    jest.mocked(sendNotificationRespond).mockResolvedValueOnce({ fate: 'unknown', hasStayed: true });
    await answer(safe);
    held = onFoot;
    await jest.advanceTimersByTimeAsync(10 * Time.minute);
    void dispatch(resumeSent());
    await jest.advanceTimersByTimeAsync(1000);
    expect([held, title()]).toEqual([onFoot, 'Not sent']);
    await tryAgain();
    expect(held).toBe(safe);
  },
);

it('sends the newest answer late, also when an older one from this phone has arrived meanwhile', async () => {
  ways = [{ arrivesAfterMs: 20_000, isLost: true }];
  await answer(safe);
  const { sendNotificationRespond } = NotificationApiService;
  jest.mocked(sendNotificationRespond).mockResolvedValueOnce({ fate: 'unknown', hasStayed: true });
  await answer(onFoot);
  expect(held).toBe(safe);
  void dispatch(resumeSent());
  await jest.advanceTimersByTimeAsync(1000);
  expect(held).toBe(onFoot);
});

it('reaches the service that has sent the alert', async () => {
  jest.restoreAllMocks();
  const app = await startApp();
  await app.dispatch(loadAlertDetail(alert));
  app.dispatch(updateSelectedOption({ text: 'Safe' }));
  app.dispatch(updateResponseBody({ response: 1, chosenResponses: safe }));
  await app.dispatch(confirmReply());
  await app.dispatch(loadAlertDetail(alert));
  expect(app.getState().alertDetailReducer.alertDetail?.data).toMatchObject({ responded: true });
});

it('says that the alert was withdrawn, here and on its screen', async () => {
  jest.restoreAllMocks();
  const app = await startApp();
  await app.dispatch(loadAlertDetail(alert));
  await app.data('alerts', []);
  await app.dispatch(sendResponse(alert, { response: 1, chosenResponses: safe }, 'Safe'));
  const { uiModalConfig } = app.getState().modalReducer;
  expect(uiModalConfig.description).toBe('This Alert is no longer available.');
  expect(uiModalConfig.listButtons).toHaveLength(1);
  expect(readShownAlert(app.getState(), alert)).toEqual({ load: 'gone' });
});

it('offers the call before a slow service has taken the answer', async () => {
  ways = [{ arrivesAfterMs: 30_000, isLost: true }];
  dispatch(loadAlertDetailSuccess({ data: describe() }));
  dispatch(updateSelectedOption({ optionType: RespondType.CallBridge, text: 'Join', data: '5550100' }));
  dispatch(updateResponseBody({ response: 4, chosenResponses: [pick(4)] }));
  void dispatch(confirmReply());
  await jest.advanceTimersByTimeAsync(3100);
  expect(openDialog()).toBe('conference');
});
