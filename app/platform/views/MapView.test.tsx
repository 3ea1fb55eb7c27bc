import { render, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { mapService } from './mapService';
import { MapView } from './MapView';
import type { CameraHandle, LonLat, MapSource } from './MapView.types';

const oslo: LonLat = [10.7, 59.9];
const bergen: LonLat = [5.3, 60.4];

const openMap = (onCamera?: (camera: CameraHandle | null) => void) =>
  render(<MapView testID="map" camera={{ center: oslo, zoom: 10 }} onCamera={onCamera} />);

it('opens maps with their token, and looks for the switch only once', async () => {
  mapService.setAccessToken('local');
  openMap();
  openMap();
  await waitFor(() => expect(phone.openMaps).toBe(3));
});

it('begins where it should look, and takes the flight that waits for it', async () => {
  const waiting = [{ center: bergen, durationMs: 0 }];
  openMap((camera) => camera && waiting.splice(0).forEach(camera.flyTo));
  await waitFor(() =>
    expect(phone.flights).toEqual([[expect.objectContaining({ centerCoordinate: bergen })]]),
  );
});

it('has tiles beyond the last clusters, for events of one address', async () => {
  const events: MapSource = {
    id: 'events',
    data: { type: 'FeatureCollection', features: [] },
    layers: [],
    cluster: { radius: 35, maxZoom: 18 },
  };
  render(<MapView testID="map" camera={{ zoom: 10 }} sources={[events]} />);
  expect((await screen.findByTestId('events')).props).toMatchObject({
    clusterMaxZoomLevel: 18,
    maxZoomLevel: 19,
  });
});
