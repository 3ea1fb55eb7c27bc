import type { AppThunk } from '../../core/store/types';
import {
  toggleConferenceModal,
  toggleFreeFormModal,
  toggleMultiChoiceModal,
  togglePhoneNumberModal,
  toggleResponseModal,
  toggleTimeEntryModal,
} from '../shared/alertDetailReducer';

const toggles = [
  toggleResponseModal,
  toggleConferenceModal,
  toggleFreeFormModal,
  togglePhoneNumberModal,
  toggleMultiChoiceModal,
  toggleTimeEntryModal,
];

export const closeDialogs = (): AppThunk => (dispatch) => {
  toggles.forEach((toggle) => dispatch(toggle(false)));
};
