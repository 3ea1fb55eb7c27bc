import { act, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';

import { render } from '../../test/render';
import { startApp } from '../../test/startApp';
import { navigationRef } from '../core/navigation/dispatchNavigation';
import { screenNames } from '../core/navigation/screenNames';
import { setSOSTimerRun } from '../safety/state/sosTimerReducer';
import { ScreenStatusBar } from './ScreenStatusBar';

const timer = {
  eventTimerId: 't-1',
  timeStampStart: '2026-12-24T10:00:00Z',
  timeStampEnd: '2026-12-24T11:00:00Z',
  timeZoneStr: 'Europe/London',
  eventTimerType: 1,
};

it('comes back on the home screen while an SOS timer runs', async () => {
  const app = await startApp();
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: '1', name: screenNames.Dashboard });
  render(<ScreenStatusBar />);
  const isHidden = () => screen.UNSAFE_getByType(StatusBar).props.hidden;
  expect(isHidden()).toBe(true);
  act(() => void app.dispatch(setSOSTimerRun(timer)));
  expect(isHidden()).toBe(false);
  jest.restoreAllMocks();
});
