import type { UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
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

test('a dialog is raised from anywhere, replaced by the next one and closed by its button', () => {
  dispatch(showModal({ title: 'First', listButtons: [{ text: 'Stay' }] }));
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
  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByLabelText('btn0')).toBeTruthy();
  fireEvent.press(screen.getByText('No'));
  expect(screen.getByText('Second')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('btnYES'));
  expect(screen.queryByText('Second')).toBeNull();
});

test('a press beside the buttons asks to close, and a dialog that is not visible stays away', () => {
  const onClose = jest.fn();
  dispatch(showModal({ title: 'Title', onClose }));
  fireEvent.press(screen.getByText('Title'));
  expect(onClose).toHaveBeenCalledTimes(1);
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
