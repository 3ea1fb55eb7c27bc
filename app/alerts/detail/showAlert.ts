import { canBeEarly } from '../../core/network/canBeEarly';
import type { Reply } from '../../core/network/judgeReply';
import { resumeSent } from '../../core/sent/resumeSent';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { createTurns } from '../../core/utils/createTurns';
import { withTimeout } from '../../core/utils/withTimeout';
import { isGone } from '../api/alertClient';
import { alertSources } from '../api/alertSources';
import {
  clearAlertDetail,
  loadAlertDetailError,
  loadAlertDetailPending,
  loadAlertDetailSuccess,
} from '../shared/alertDetailReducer';
import { loadNewAlerts, refreshAlerts } from '../shared/loadNewAlerts';
import { readAlert } from '../state/readAlert';
import { type AlertDetailRecord, type AlertRef, isSameAlert, type KnownAlert, sourceOf } from '../types';
import { isOpenAlert, readShownAlert } from './readShownAlert';

const beginLoad = createTurns();

const ask = (alert: KnownAlert): Promise<Reply<AlertDetailRecord>> =>
  alertSources[sourceOf(alert)].load(alert, currentStore.getState());

/** After this time people read that something is wrong. What still comes is shown all the same. */
const patienceMs = 15_000;
const inboxMs = 3000;

/** The reply's address ends in the access token: status and record are all that is kept. */
const keep = (reply: Reply<AlertDetailRecord>) =>
  reply.fate === 'taken'
    ? loadAlertDetailSuccess({ status: reply.status, data: reply.data })
    : loadAlertDetailError(reply);

/**
 * Loads the alert that is to be shown. A reply that comes after a later load has begun is dropped, or the
 * person would answer another alert than the one they opened.
 */
export const loadAlertDetail =
  (alert: KnownAlert): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = beginLoad();
    dispatch(loadAlertDetailPending());
    const impatience = setTimeout(() => {
      if (isNewest()) dispatch(loadAlertDetailError({ fate: 'unknown' }));
    }, patienceMs);
    const reply = await ask(alert);
    clearTimeout(impatience);
    if (isNewest()) dispatch(keep(reply));
  };

/** A start loads an alert before its screen is there, which then is drawn once, with all of it. */
export const alertLoad = canBeEarly((alert: KnownAlert) => currentStore.dispatch(loadAlertDetail(alert)));

/**
 * Asks once more for an alert that may have changed. It stays readable meanwhile, and no other alert gives way to it.
 */
export const reloadAlert =
  (alert: AlertRef): AppThunk<Promise<Reply<AlertDetailRecord>>> =>
  async (dispatch, getState) => {
    const reply = await ask(alert);
    if (!isOpenAlert(getState(), alert)) return reply;
    if (isGone(reply)) dispatch(clearAlertDetail());
    if (isGone(reply) || reply.fate === 'taken') dispatch(keep(reply));
    return reply;
  };

/** Loads the alert that a person has opened, and reports it read when the inbox has it as unread. */
export const showAlert =
  (alert: KnownAlert, isStillOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const loading = alertLoad.get(alert);
    // The inbox comes second: it must not hold up the alert. It may have the text of an alert that doesn't load.
    await withTimeout(loading, inboxMs).catch(() => undefined);
    const refreshing = dispatch(refreshAlerts());
    await loading;
    // An answer to the alert may still have to go out.
    void dispatch(resumeSent(({ kind }) => kind === 'answer'));
    const shown = readShownAlert(getState(), alert).record;
    if (!shown || !isStillOpen()) return undefined;
    const isUnread = () => getState().alertListReducer.unreadAlerts.some((each) => isSameAlert(each, shown));
    if (!isUnread()) await refreshing;
    if (!isUnread()) return undefined;
    await dispatch(readAlert(shown));
    return dispatch(loadNewAlerts());
  };
