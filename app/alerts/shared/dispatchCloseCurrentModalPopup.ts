import { currentStore } from '../../core/store/currentStore';
import { closeCurrentModalPopup } from '../../core/store/modalActions';

/** True closes the answer, confirmation and sign-out dialogs of all screens; false ends the order. */
export const dispatchCloseCurrentModalPopup = (isClosing: boolean): void => {
  currentStore.dispatch(closeCurrentModalPopup(isClosing));
};
