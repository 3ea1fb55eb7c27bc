import { randomUUID } from 'node:crypto';

import { clock } from '../gateway/clock';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import type { EventTimer, RunningTimer } from './state';
import { instantOf } from './zonedTime';

export interface TimerStart {
  SavedIncidentAlertId?: string;
  TimeStampStart: string;
  TimeStampEnd: string;
  Latitude: number;
  Longitude: number;
  TimeZone: string;
  EventTimerType: number;
}

const endOf = ({ timer }: RunningTimer): number => instantOf(timer.timeStampEnd, timer.timeZoneStr);

const hasEnd = (timer: RunningTimer): boolean => {
  try {
    return Number.isFinite(endOf(timer));
  } catch {
    return false;
  }
};

/** Timers that nobody has stopped in time become SOS messages. */
export const raiseEndedTimers = (store: Store): void => {
  const ended = store.timers.filter((each) => endOf(each) <= clock.now());
  if (!ended.length) return;
  store.timers = store.timers.filter((each) => !ended.includes(each));
  store.sosMessages.push(
    ...ended.map((each) => ({
      accountId: each.accountId,
      sentOn: new Date(endOf(each)).toISOString(),
      latitude: each.latitude,
      longitude: each.longitude,
      automatic: true,
    })),
  );
  store.tellChange();
};

export const listTimers = (store: Store, { id }: Account): RunningTimer[] => {
  raiseEndedTimers(store);
  return store.timers.filter(({ accountId }) => accountId === id);
};

export const requireTimer = (store: Store, account: Account, timerId: string): RunningTimer => {
  const found = listTimers(store, account).find(({ timer }) => timer.eventTimerId === timerId);
  if (!found) throw new Refusal(404, 'No such timer');
  return found;
};

export const startTimer = (store: Store, account: Account, asked: TimerStart): EventTimer => {
  if (!asked.SavedIncidentAlertId || asked.SavedIncidentAlertId !== account.sosAlertId) {
    throw new Refusal(400, 'No alert of this person to raise');
  }
  const timer = {
    eventTimerId: randomUUID(),
    timeStampStart: asked.TimeStampStart,
    timeStampEnd: asked.TimeStampEnd,
    timeZoneStr: asked.TimeZone,
    eventTimerType: asked.EventTimerType,
  };
  const { Latitude: latitude, Longitude: longitude } = asked;
  const running = { accountId: account.id, latitude, longitude, timer };
  if (!hasEnd(running)) throw new Refusal(400, 'No such time or time zone');
  store.timers.push(running);
  return timer;
};
