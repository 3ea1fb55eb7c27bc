import { waitFor } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { Time } from '../../core/utils/dayjs';
import { setSOSTimerRun } from '../state/sosTimerReducer';
import { runTimer } from './sosTimerService';
import { VizeZiduv } from './VizeZiduv';

it('tells of no alert when the timer was stopped on another phone', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(runTimer({ hour: 1, minute: 0 }));
  await app.reply({ method: 'GET', path: '/user/eventTimers', body: { result: { eventTimers: [] } } });
  const timer = {
    ...app.getState().sosTimerReducer,
    timeStampEnd: new Date(Date.now() + 20 * Time.second).toJSON(),
  };
  app.dispatch(setSOSTimerRun(timer));
  render(<VizeZiduv />);
  await waitFor(() => expect(app.getState().sosTimerReducer.isRun).toBe(false));
  expect(app.getState().modalReducer.uiModals).toEqual([]);
});
