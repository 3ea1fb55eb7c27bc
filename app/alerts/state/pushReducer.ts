/*
 * Remembers which notification was opened last, by its id and type.
 */
import type { AppActions } from '../../core/store/appReducer';
import { createReducer } from '../../core/store/createReducer';

export interface PushState {
  /** The notification tapped last. */
  notificationId: string | null;
  notificationType?: string;
}

const initialState: PushState = { notificationId: null, notificationType: '' };

export const pushReducer = createReducer<PushState, AppActions>(initialState)({
  // Both fields are overwritten together, so a type never outlives the id it came with.
  ON_PUSH_EVENT_OPENED: (state, { payload }) => ({
    ...state,
    notificationId: payload.Id,
    notificationType: payload.Type,
  }),
});
