import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction, type ModalActions } from '../../core/store/modalActions';

/** The sending of one incident report. */
export interface NewSentrelState {
  isLoading: boolean;
  /** The question whether to discard the form is open. */
  showDiscard: boolean;
  newSentrelId: string | null;
  error?: unknown;
}

const initialState: NewSentrelState = { isLoading: false, showDiscard: false, newSentrelId: null };

export const NewSentrelAction = Object.freeze({
  SEND_NEW_SENTREL_PENDING: 'SEND_NEW_SENTREL_PENDING',
  SEND_NEW_SENTREL_SUCCESS: 'SEND_NEW_SENTREL_SUCCESS',
  SEND_NEW_SENTREL_ERROR: 'SEND_NEW_SENTREL_ERROR',
  SEND_NEW_SENTREL_RESET: 'SEND_NEW_SENTREL_RESET',
});

export interface NewSentrelActions {
  SEND_NEW_SENTREL_PENDING: object;
  SEND_NEW_SENTREL_SUCCESS: { payload: { id: string } };
  SEND_NEW_SENTREL_ERROR: { error: unknown };
  SEND_NEW_SENTREL_RESET: object;
}

const action = makeActionCreator<NewSentrelActions>();

export const sendNewSentrelPending = action(NewSentrelAction.SEND_NEW_SENTREL_PENDING);
export const sendNewSentrelSuccess = action(NewSentrelAction.SEND_NEW_SENTREL_SUCCESS, 'payload');
export const sendNewSentrelError = action(NewSentrelAction.SEND_NEW_SENTREL_ERROR, 'error');
export const sendNewSentrelReset = action(NewSentrelAction.SEND_NEW_SENTREL_RESET);

export const newSentrelReducer = createReducer<NewSentrelState, NewSentrelActions & ModalActions>(
  initialState,
)({
  [NewSentrelAction.SEND_NEW_SENTREL_PENDING]: (state) => ({ ...state, isLoading: true }),
  [NewSentrelAction.SEND_NEW_SENTREL_SUCCESS]: (state, { payload }) => ({
    ...state,
    newSentrelId: payload.id,
    isLoading: false,
  }),
  [NewSentrelAction.SEND_NEW_SENTREL_ERROR]: (_state, { error }) => ({
    ...initialState,
    error,
  }),
  [NewSentrelAction.SEND_NEW_SENTREL_RESET]: () => initialState,
  [ModalAction.SHOW_HIDE_DISCARD_POPUP]: (state, { showDiscard }) => ({
    ...state,
    showDiscard,
  }),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, isLoading: false }),
});
