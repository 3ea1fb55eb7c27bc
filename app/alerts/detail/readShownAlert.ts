import type { RootState } from '../../core/store/types';
import { isGone } from '../api/alertClient';
import { type AlertDetailRecord, type AlertRef, isSameAlert, type KnownAlert } from '../types';

export interface ShownAlert {
  /** Before it is loaded, what the inbox or its notification has of it: the text, without answers and files. */
  record?: AlertDetailRecord;
  /** "gone": the service has withdrawn it. */
  load: 'running' | 'failed' | 'gone' | 'done';
}

/** Whether the detail screen has this alert, loaded. */
export const isOpenAlert = ({ alertDetailReducer }: RootState, alert: AlertRef): boolean => {
  const open = alertDetailReducer.alertDetail?.data;
  return open !== undefined && isSameAlert(open, alert);
};

const readLoad = ({ alertDetailReducer: { isLoading, error } }: RootState): ShownAlert['load'] => {
  if (isLoading) return 'running';
  return isGone(error) ? 'gone' : 'failed';
};

/** An alert as far as the phone has it, so that a slow service keeps nobody from reading. */
export const readShownAlert = (state: RootState, opened: KnownAlert): ShownAlert => {
  const isIt = (alert: AlertRef) => isSameAlert(alert, opened);
  const known = state.alertListReducer.alerts.find(isIt) ?? opened;
  const loaded = state.alertDetailReducer.alertDetail?.data;
  if (loaded && isIt(loaded)) {
    // No service takes a text away that was there.
    const isCut = !loaded.message && Boolean(known.message);
    return { record: isCut ? { ...loaded, message: known.message } : loaded, load: 'done' };
  }
  const load = readLoad(state);
  return { record: load !== 'gone' && known.message ? known : undefined, load };
};
