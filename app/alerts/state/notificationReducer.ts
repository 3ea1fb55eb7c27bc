import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';

export interface NotificationState {
  /** Unread alerts at the last count. */
  newAlertsCount: number;
  /** True asks every screen to close its answer, confirmation and sign-out dialogs. */
  forceClose: boolean;
}

const initialState: NotificationState = { newAlertsCount: 0, forceClose: false };

export const NotificationAction = Object.freeze({
  UPDATE_NEW_ALERTS_COUNT: 'NOTIFICATION_UPDATE_NEW_ALERTS_COUNT',
} as const);

export interface NotificationActions {
  NOTIFICATION_UPDATE_NEW_ALERTS_COUNT: { newAlertsCount: number };
}

const action = makeActionCreator<NotificationActions>();

export const updateNewAlertsCount = action(NotificationAction.UPDATE_NEW_ALERTS_COUNT, 'newAlertsCount');

export const notificationReducer = createReducer<NotificationState, NotificationActions & ModalActions>(
  initialState,
)({
  [NotificationAction.UPDATE_NEW_ALERTS_COUNT]: (state, { newAlertsCount }) => ({
    ...state,
    newAlertsCount,
  }),
  [ModalAction.CLOSE_CURRENT_MODAL]: (state, { forceClose }) => ({
    ...state,
    forceClose,
  }),
});
