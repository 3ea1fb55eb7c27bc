import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { UIModalConfig, UITempModalConfig } from './UIModalConfig';

export const UIModalAction = { SHOW_MODAL: 'SHOW_MODAL', HIDE_MODAL: 'HIDE_MODAL' } as const;
export const UITempModalAction = { SHOW_MODAL: 'SHOW_TEMP_MODAL', HIDE_MODAL: 'HIDE_TEMP_MODAL' } as const;

export const showUIModal = makeActionCreator<[config: UIModalConfig]>(UIModalAction.SHOW_MODAL, 'payload');
export const hideUIModal = makeActionCreator(UIModalAction.HIDE_MODAL);
export const showTempUIModal = makeActionCreator<[config: UITempModalConfig]>(
  UITempModalAction.SHOW_MODAL,
  'payload',
);
export const hideTempUIModal = makeActionCreator(UITempModalAction.HIDE_MODAL);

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
export const modalReducer = createReducer<ModalState>(initialState, {
  [UIModalAction.SHOW_MODAL]: (state, { payload }: { payload: UIModalConfig }) => ({
    ...state,
    shouldUIModalBeShown: true,
    uiModalConfig: { ...payload },
  }),
  [UIModalAction.HIDE_MODAL]: (state) => ({ ...state, shouldUIModalBeShown: false, uiModalConfig: {} }),
  [UITempModalAction.SHOW_MODAL]: (state, { payload }: { payload: UITempModalConfig }) => ({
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
