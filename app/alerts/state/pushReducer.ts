import type { AppActions } from '../../core/store/appReducer';
import { createReducer } from '../../core/store/createReducer';

export interface PushState {
  /** An alert was shown that the inbox and the dashboard haven't loaded yet. */
  isPushEvent: boolean;
  /** The notification tapped last; the start-up opens its alert. */
  notificationId: string | null;
  notificationType?: string;
  /** That alert belongs to the community service. */
  isPushService?: boolean;
}

const initialState: PushState = { isPushEvent: false, notificationId: null, notificationType: '' };

export const pushReducer = createReducer<PushState, AppActions>(initialState)({
  ON_PUSH_EVENT_PENDING: (state) => ({ ...state, isPushEvent: true }),
  ON_PUSH_EVENT_COMPLETE: (state) => ({ ...state, isPushEvent: false }),
  ON_PUSH_EVENT_OPENED: (state, { payload }) => ({
    ...state,
    notificationId: payload.Id,
    notificationType: payload.Type,
    isPushService: payload.IsPushService,
  }),
});
