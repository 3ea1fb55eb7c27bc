import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import type { UnknownAction } from 'redux';

import { render } from '../../../test/render';
import { logoutSuccess } from '../../core/session/sessionReducer';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { joinFeatures } from '../../start/joinFeatures';
import { PortalHost } from '../screen/Portal';
import { TempPopup } from '../toast/TempPopup';
import { AlertDialog } from './AlertDialog';
import { GlobalDialog } from './GlobalDialog';
import { hideUIModal, showTempUIModal } from './modalReducer';
import { hideModal, showModal } from './showModal';

/** The part of the root that draws the dialog and the popup, above a screen with a dialog of its own. */
const Overlays = () => {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <PortalHost>
      <Text onPress={() => setIsAsking(true)}>Screen</Text>
      <GlobalDialog />
      <AlertDialog visible={isAsking} title="Screen's own" />
      <TempPopup />
    </PortalHost>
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
      id: 'second',
      title: 'Second',
      isHorizontal: true,
      listButtons: [
        { text: 'No', disabled: true, onPressButton: () => dispatch(hideUIModal()) },
        { text: 'Yes', autoText: 'YES', onPressButton: () => dispatch(hideUIModal()) },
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
  dispatch(showModal({ id: 'Update', title: 'Update', weight: 'update' }));
  dispatch(showModal({ id: 'Question', title: 'Question' }));
  dispatch(showModal({ title: 'Not sent', weight: 'notSent', id: 'notSent' }));
  dispatch(showModal({ id: 'Alarm', title: 'Alarm', weight: 'alarm' }));
  dispatch(showModal({ title: 'Not confirmed', weight: 'notSent', id: 'notSent' }));
  const read = [title()];
  for (let left = 4; left > 0; left -= 1) {
    dispatch(hideUIModal());
    read.push(title());
  }
  expect(read).toEqual(['Alarm', 'Not confirmed', 'Question', 'Update', undefined]);
});

test('what was said to a person goes with them; the offer of a new version stays', () => {
  dispatch(showModal({ id: 'Alarm', title: 'Alarm', weight: 'alarm' }));
  dispatch(showModal({ id: 'Update', title: 'Update', weight: 'update' }));
  dispatch(logoutSuccess(false, null));
  expect(screen.queryByText('Alarm')).toBeNull();
  expect(screen.getByText('Update')).toBeTruthy();
});

test('a press beside the buttons asks to close, and a dialog that is not visible stays away', () => {
  const onClose = jest.fn();
  dispatch(showModal({ id: 'Title', title: 'Title', onClose }));
  fireEvent.press(screen.getByText('Title'));
  expect(onClose).toHaveBeenCalledTimes(1);
  dispatch(hideUIModal());
  dispatch(showModal({ id: 'Unseen', title: 'Unseen', visible: false }));
  expect(screen.queryByText('Unseen')).toBeNull();
  dispatch(showModal({ id: 'Next', title: 'Next' }));
  expect(screen.getByText('Next')).toBeTruthy();
});

test('what is weightier lies above a dialog of the screen, what is lighter below it, whenever it comes', () => {
  const usable = () => screen.queryAllByText(/Screen's own|Update|Alarm/).map(({ props }) => props.children);
  dispatch(showModal({ id: 'Update', title: 'Update', weight: 'update' }));
  fireEvent.press(screen.getByText('Screen', { includeHiddenElements: true }));
  expect(usable()).toEqual(["Screen's own"]);
  dispatch(showModal({ title: 'Alarm', weight: 'alarm', id: 'alarm' }));
  expect(usable()).toEqual(['Alarm']);
  dispatch(hideModal('alarm'));
  expect(usable()).toEqual(["Screen's own"]);
});

test('the popup goes by itself, at its own time even when its text changes', () => {
  jest.useFakeTimers();
  dispatch(showTempUIModal({ title: 'Copied' }));
  act(() => jest.advanceTimersByTime(900));
  dispatch(showTempUIModal({ title: 'Saved' }));
  expect(screen.getByText('Saved')).toBeTruthy();
  act(() => jest.advanceTimersByTime(200));
  // It fades.
  act(() => jest.advanceTimersByTime(600));
  expect(screen.queryByText('Saved')).toBeNull();
  jest.useRealTimers();
});
