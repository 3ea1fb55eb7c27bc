import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { useAppSelector } from '../../core/store/useAppSelector';
import { DismissibleAlertDialog } from './AlertDialog';
import { modalReducer, showTempUIModal } from './modalReducer';
import { hideModal, showModal } from './showModal';
import { TempPopup } from './TempPopup';

const createStore = () =>
  configureStore({
    reducer: { modalReducer },
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });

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

const open = () => {
  const store = createStore();
  render(
    <Provider store={store}>
      <Overlays />
    </Provider>,
  );
  return (action: unknown) => act(() => void store.dispatch(action as never));
};

test('a dialog is raised from anywhere, replaced by the next one and closed by its button', () => {
  const dispatch = open();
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
  const dispatch = open();
  const onClose = jest.fn();
  dispatch(showModal({ title: 'Title', onClose }));
  fireEvent.press(screen.getByText('Title'));
  expect(onClose).toHaveBeenCalledTimes(1);
  dispatch(showModal({ title: 'Title', visible: false }));
  expect(screen.queryByText('Title')).toBeNull();
});

test('the popup goes by itself, at its own time even when its text changes', () => {
  jest.useFakeTimers();
  const dispatch = open();
  dispatch(showTempUIModal({ title: 'Copied' }));
  act(() => jest.advanceTimersByTime(900));
  dispatch(showTempUIModal({ title: 'Saved' }));
  expect(screen.getByText('Saved')).toBeTruthy();
  act(() => jest.advanceTimersByTime(800));
  expect(screen.queryByText('Saved')).toBeNull();
  jest.useRealTimers();
});
