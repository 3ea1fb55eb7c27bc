import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { connectionManager } from '../../core/network/connectionManager';
import { localeStrings } from '../../localization/localeStrings';
import { updateRecentSearchesList } from './locationSearchReducer';
import { PlaceSearch } from './PlaceSearch';

it('selects no place from home while there is no network to open its map', async () => {
  const app = await startApp({ person: 'sam' });
  connectionManager.isNetworkConnected = false;
  app.dispatch(updateRecentSearchesList([{ name: 'Mali', code: 'ml', centerPoint: [-4, 17], zoomLevel: 5 }]));
  render(<PlaceSearch isDashboardScreen />);
  fireEvent.press(screen.getByText(localeStrings.mapLocationSearchText));
  fireEvent.press(await screen.findByText('Mali'));
  await waitFor(() => expect(app.screens.at(-1)?.screen).toBe('Offline'));
  expect(app.getState().riskLineReducer.selectedCountry).toBeNull();
});
