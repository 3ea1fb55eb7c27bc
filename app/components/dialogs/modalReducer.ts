import { createReducer, makeActionCreator } from '../../core/store/createReducer';
import type { DialogWeight, UIModalConfig, UITempModalConfig } from './UIModalConfig';

export const UIModalAction = { SHOW_MODAL: 'SHOW_MODAL', HIDE_MODAL: 'HIDE_MODAL' } as const;
export const UITempModalAction = { SHOW_MODAL: 'SHOW_TEMP_MODAL', HIDE_MODAL: 'HIDE_TEMP_MODAL' } as const;

export interface ModalActions {
  SHOW_MODAL: { payload: UIModalConfig };
  HIDE_MODAL: { id?: string };
  SHOW_TEMP_MODAL: { payload: UITempModalConfig };
  HIDE_TEMP_MODAL: object;
}

const action = makeActionCreator<ModalActions>();

export const showUIModal = action(UIModalAction.SHOW_MODAL, 'payload');
/** Without an id it takes the one away that is on the screen. */
export const hideUIModal = action(UIModalAction.HIDE_MODAL, 'id');
export const showTempUIModal = action(UITempModalAction.SHOW_MODAL, 'payload');
export const hideTempUIModal = action(UITempModalAction.HIDE_MODAL);

export interface ModalState {
  /** All that is to be read, in this order. The first one is on the screen. */
  uiModals: readonly UIModalConfig[];
  shouldUIModalBeShown: boolean;
  uiModalConfig: UIModalConfig;
  shouldTempModalBeShown: boolean;
  uiTempModalConfig: UITempModalConfig;
}

export const initialState: ModalState = {
  uiModals: [],
  shouldUIModalBeShown: false,
  uiModalConfig: {},
  shouldTempModalBeShown: false,
  uiTempModalConfig: {},
};

const withModals = (state: ModalState, uiModals: readonly UIModalConfig[]): ModalState => ({
  ...state,
  uiModals,
  shouldUIModalBeShown: uiModals.length > 0,
  uiModalConfig: { ...uiModals[0] },
});

/** What must be read first stands first. */
const order: readonly DialogWeight[] = ['alarm', 'sos', 'notSent', 'session', 'question', 'update'];

export const rankOf = ({ weight = 'question' }: { weight?: DialogWeight }): number => order.indexOf(weight);

/** Behind what is as weighty. What is lighter comes back afterwards. */
const insert = (modals: readonly UIModalConfig[], added: UIModalConfig): readonly UIModalConfig[] => {
  if (added.visible === false) return modals;
  const isNewer = added.id !== undefined && modals.some(({ id }) => id === added.id);
  if (isNewer) return modals.map((modal) => (modal.id === added.id ? added : modal));
  const place = modals.findIndex((modal) => rankOf(modal) > rankOf(added));
  return place < 0 ? [...modals, added] : [...modals.slice(0, place), added, ...modals.slice(place)];
};

/** The global dialogs, one at a time, and the temporary popup. */
export const modalReducer = createReducer<ModalState, ModalActions & { LOGOUT_SUCCESS: object }>(
  initialState,
)({
  [UIModalAction.SHOW_MODAL]: (state, { payload }) => withModals(state, insert(state.uiModals, payload)),
  [UIModalAction.HIDE_MODAL]: (state, { id }) =>
    withModals(
      state,
      id === undefined ? state.uiModals.slice(1) : state.uiModals.filter((modal) => modal.id !== id),
    ),
  // Only the offer of a new version concerns every user of the phone. The rest was meant for the person who signed out.
  LOGOUT_SUCCESS: (state) =>
    withModals(
      state,
      state.uiModals.filter(({ weight }) => weight === 'update'),
    ),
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
