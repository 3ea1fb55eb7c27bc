import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { UIModalConfig, UITempModalConfig } from './UIModalConfig';

export const UIModalAction = { SHOW_MODAL: 'SHOW_MODAL', HIDE_MODAL: 'HIDE_MODAL' } as const;
export const UITempModalAction = { SHOW_MODAL: 'SHOW_TEMP_MODAL', HIDE_MODAL: 'HIDE_TEMP_MODAL' } as const;

export interface ModalActions {
  SHOW_MODAL: { payload: UIModalConfig };
  HIDE_MODAL: object;
  SHOW_TEMP_MODAL: { payload: UITempModalConfig };
  HIDE_TEMP_MODAL: object;
}

const action = makeActionCreator<ModalActions>();

export const showUIModal = action(UIModalAction.SHOW_MODAL, 'payload');
export const hideUIModal = action(UIModalAction.HIDE_MODAL);
export const showTempUIModal = action(UITempModalAction.SHOW_MODAL, 'payload');
export const hideTempUIModal = action(UITempModalAction.HIDE_MODAL);

export interface ModalState {
  shouldUIModalBeShown: boolean;
  uiModalConfig: UIModalConfig;
  shouldTempModalBeShown: boolean;
  uiTempModalConfig: UITempModalConfig;
}

export const initialState: ModalState = {
  shouldUIModalBeShown: false,
  uiModalConfig: {},
  shouldTempModalBeShown: false,
  uiTempModalConfig: {},
};

/** The one global dialog and the temporary popup. */
export const modalReducer = createReducer<ModalState, ModalActions>(initialState)({
  [UIModalAction.SHOW_MODAL]: (state, { payload }) => ({
    ...state,
    shouldUIModalBeShown: true,
    uiModalConfig: { ...payload },
  }),
  [UIModalAction.HIDE_MODAL]: (state) => ({ ...state, shouldUIModalBeShown: false, uiModalConfig: {} }),
  [UITempModalAction.SHOW_MODAL]: (state, { payload }) => ({
    ...state,
    shouldTempModalBeShown: true,
    uiTempModalConfig: { ...payload },
  }),
  [UITempModalAction.HIDE_MODAL]: (state) => ({
    ...state,
    shouldTempModalBeShown: false,
    uiTempModalConfig: {},
  }),
});
