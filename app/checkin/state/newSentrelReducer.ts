import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import { ModalAction } from '../../core/store/modalActions';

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

export const sendNewSentrelPending = makeActionCreator(NewSentrelAction.SEND_NEW_SENTREL_PENDING);
export const sendNewSentrelSuccess = makeActionCreator<[result: { id: string }]>(
  NewSentrelAction.SEND_NEW_SENTREL_SUCCESS,
  'payload',
);
export const sendNewSentrelError = makeActionCreator<[error: unknown]>(
  NewSentrelAction.SEND_NEW_SENTREL_ERROR,
  'error',
);
export const sendNewSentrelReset = makeActionCreator(NewSentrelAction.SEND_NEW_SENTREL_RESET);

export const newSentrelReducer = createReducer(initialState, {
  [NewSentrelAction.SEND_NEW_SENTREL_PENDING]: (state) => ({ ...state, isLoading: true }),
  [NewSentrelAction.SEND_NEW_SENTREL_SUCCESS]: (state, { payload }: { payload: { id: string } }) => ({
    ...state,
    newSentrelId: payload.id,
    isLoading: false,
  }),
  [NewSentrelAction.SEND_NEW_SENTREL_ERROR]: (_state, { error }: { error: unknown }) => ({
    ...initialState,
    error,
  }),
  [NewSentrelAction.SEND_NEW_SENTREL_RESET]: () => initialState,
  [ModalAction.SHOW_HIDE_DISCARD_POPUP]: (state, { showDiscard }: { showDiscard: boolean }) => ({
    ...state,
    showDiscard,
  }),
  [ModalAction.CLOSE_GENERIC_ERROR]: ({ error: _closed, ...state }) => ({ ...state, isLoading: false }),
});
