import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { mapManager } from '../../map/shared/mapManager';
import { SentrelScreen } from './SentrelScreen';

it('hands the picked place to the report, and keeps it for the way back', async () => {
  const app = await startApp();
  await devicePermissionManager.rereadLocationAllowed();
  mapManager.setPosition([10.7389, 59.9133]);
  mapManager.setAddress('Gate 4, Oslo');
  render(<SentrelScreen />);
  await screen.findByText('Gate 4, Oslo');
  fireEvent.press(screen.getByText('NEXT'));
  const detail = { sentrelAddressInfo: 'Gate 4, Oslo', sentrelAddress: [10.7389, 59.9133] };
  await waitFor(() =>
    expect(app.screens.at(-1)).toMatchObject({ screen: 'SentrelNewIncident', params: { detail } }),
  );
  expect(await app.requests('/place/')).toEqual([]);
});
