import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { Time } from '../../core/utils/dayjs';
import { mapManager } from '../../map/shared/mapManager';
import { setLocationByCoords, setLocationByDevice } from '../place/pickPlace';
import { SelectCheckOutDateScreen } from './SelectCheckOutDateScreen';

afterEach(() => jest.restoreAllMocks());

it.each([
  ['the place where the phone was last night is picked anew', setLocationByDevice, 9 * Time.hour, 1],
  ['a look at the mails changes nothing', setLocationByDevice, 5 * Time.minute, 0],
  ['a place that the person has picked stays', () => setLocationByCoords([10.7, 59.9]), 9 * Time.hour, 0],
])('after a return, %s', async (_case, pick, awayMs, steps) => {
  await startApp();
  appStateManager.subscribe();
  await pick();
  const goBack = jest.spyOn(screenNavigation, 'goBack').mockReturnValue(undefined);
  const place = { formatted_address: mapManager.address, place_id: mapManager.placeId };
  render(<SelectCheckOutDateScreen place={place} navigation={screenNavigation} />);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + awayMs);
  const returned = jest.fn();
  appStateManager.addAppStateListener(returned);
  phone.setAppState('active');
  await waitFor(() => expect(returned).toHaveBeenCalled());
  expect(goBack).toHaveBeenCalledTimes(steps);
});
