import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { logoutSuccess } from '../../auth/shared/logout';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';
import { joinFeatures } from '../../start/joinFeatures';
import { TempPopup } from '../toast/TempPopup';
import { DismissibleAlertDialog } from './AlertDialog';
import { showTempUIModal } from './modalReducer';
import { hideModal, showModal } from './showModal';

/** The part of the root that draws the dialog and the popup. */
const Overlays = () => {
  const modal = useAppSelector((state) => state.modalReducer);
  return (
    <>
      {modal.shouldUIModalBeShown && <DismissibleAlertDialog {...modal.uiModalConfig} />}
      {modal.shouldTempModalBeShown && <TempPopup />}
    </>
  );
};

const dispatch = (action: AppThunk | UnknownAction) =>
  act(() => void currentStore.dispatch(action as AppThunk));

beforeEach(() => {
  joinFeatures();
  render(<Overlays />);
});

test('a dialog is raised from anywhere and closed by its button', () => {
  dispatch(
    showModal({
      title: 'Second',
      isHorizontal: true,
      listButtons: [
        { text: 'No', disabled: true, onPressButton: () => dispatch(hideModal()) },
        { text: 'Yes', autoText: 'YES', onPressButton: () => dispatch(hideModal()) },
      ],
    }),
  );
  expect(screen.getByLabelText('btn0')).toBeTruthy();
  fireEvent.press(screen.getByText('No'));
  expect(screen.getByText('Second')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('btnYES'));
  expect(screen.queryByText('Second')).toBeNull();
});

test('dialogs are read one after the other, the weightiest first; a newer state of one keeps its place', () => {
  const title = () => currentStore.getState().modalReducer.uiModalConfig.title;
  dispatch(showModal({ title: 'Update', weight: 'update' }));
  dispatch(showModal({ title: 'Question' }));
  dispatch(showModal({ title: 'Not sent', weight: 'notSent', id: 'notSent' }));
  dispatch(showModal({ title: 'Alarm', weight: 'alarm' }));
  dispatch(showModal({ title: 'Not confirmed', weight: 'notSent', id: 'notSent' }));
  const read = [title()];
  for (let left = 4; left > 0; left -= 1) {
    dispatch(hideModal());
    read.push(title());
  }
  expect(read).toEqual(['Alarm', 'Not confirmed', 'Question', 'Update', undefined]);
});

test('what was said to a person goes with them; the offer of a new version stays', () => {
  dispatch(showModal({ title: 'Alarm', weight: 'alarm' }));
  dispatch(showModal({ title: 'Update', weight: 'update' }));
  dispatch(logoutSuccess(false, null));
  expect(screen.queryByText('Alarm')).toBeNull();
  expect(screen.getByText('Update')).toBeTruthy();
});

test('a press beside the buttons asks to close, and a dialog that is not visible stays away', () => {
  const onClose = jest.fn();
  dispatch(showModal({ title: 'Title', onClose }));
  fireEvent.press(screen.getByText('Title'));
  expect(onClose).toHaveBeenCalledTimes(1);
  dispatch(hideModal());
  dispatch(showModal({ title: 'Title', visible: false }));
  expect(screen.queryByText('Title')).toBeNull();
});

test('the popup goes by itself, at its own time even when its text changes', () => {
  jest.useFakeTimers();
  dispatch(showTempUIModal({ title: 'Copied' }));
  act(() => jest.advanceTimersByTime(900));
  dispatch(showTempUIModal({ title: 'Saved' }));
  expect(screen.getByText('Saved')).toBeTruthy();
  act(() => jest.advanceTimersByTime(800));
  expect(screen.queryByText('Saved')).toBeNull();
  jest.useRealTimers();
});
