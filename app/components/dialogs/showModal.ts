import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import { automationText } from '../styles/testProperties';
import { hideUIModal, showUIModal } from './modalReducer';
import type { UIModalConfig } from './UIModalConfig';

/**
 * Raises a global dialog. It replaces none: they are read one after the other, the weightiest first. Its buttons close it
 * with `hideModal`, by its id: another one may be on the screen by then.
 */
export const showModal =
  (config: UIModalConfig & { id: string }): AppThunk =>
  (dispatch) => {
    dispatch(showUIModal(config));
  };

/** Takes a global dialog away, wherever it waits. */
export const hideModal =
  (id: string): AppThunk =>
  (dispatch) => {
    dispatch(hideUIModal(id));
  };

/** Says something about a call for help that nobody may miss, until the person has read it. */
export const tellAlarm =
  ({ onRead, ...config }: UIModalConfig & { id: string; onRead?: () => void }): AppThunk =>
  (dispatch) => {
    const close = () => {
      dispatch(hideModal(config.id));
      onRead?.();
    };
    const ok = { text: localeStrings.okText, autoText: automationText.OKText, isDefault: true };
    dispatch(showModal({ weight: 'alarm', listButtons: [{ ...ok, onPressButton: close }], ...config }));
  };
