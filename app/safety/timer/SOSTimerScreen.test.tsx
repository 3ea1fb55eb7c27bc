import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { SOSTimerScreen } from './SOSTimerScreen';

it('starts with the hours and the minutes of two wheels that came to rest at the same time', async () => {
  const app = await startApp({ person: 'sam' });
  render(<SOSTimerScreen navigation={screenNavigation} />);
  const rows = [5, 30];
  screen
    .getAllByLabelText('rangeScroller')
    .forEach((wheel, index) =>
      fireEvent.scroll(wheel, { nativeEvent: { contentOffset: { y: Number(rows[index]) * 35 } } }),
    );
  const start = screen.getByLabelText('btnSOSTimerSubmit');
  await waitFor(() => expect(start).toBeEnabled());
  await new Promise((resolve) => setTimeout(resolve, 100));
  fireEvent.press(start);
  await waitFor(() => expect(app.getState().sosTimerReducer.isRun).toBe(true));
  const { timeStampStart, timeStampEnd } = app.getState().sosTimerReducer;
  expect(Date.parse(String(timeStampEnd)) - Date.parse(String(timeStampStart))).toBe(5.5 * 3_600_000);
});
