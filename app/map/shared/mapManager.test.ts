import type { CameraHandle } from '../../platform/views/MapView.types';
import { mapManager } from './mapManager';

const fitBox = jest.fn();
const camera: CameraHandle = { flyTo: jest.fn(), fitBox };

it.each([
  ['above the panel', 74.9, { top: 0, bottom: 100 }],
  ['below the end of the map', 75, { top: 100, bottom: 0 }],
])('fits a box %s', (_case, south, padding) => {
  mapManager.setCameraRef(camera);
  mapManager.setCameraRef(null);
  mapManager.fitBounds([
    [10, south],
    [20, 80],
  ]);
  expect(fitBox).toHaveBeenLastCalledWith(expect.anything(), expect.objectContaining(padding), 2000);
});

it('forgets camera and place on a reset, not who waits for a map', () => {
  const listener = jest.fn();
  mapManager.setZoom(3);
  mapManager.setPosition([1, 2]);
  mapManager.addListenerOnMapCompletion(listener);
  mapManager.addListenerOnMapCompletion(listener);
  mapManager.reset();
  mapManager.mapFullyRendered();
  expect(mapManager).toMatchObject({ zoom: 10, position: undefined, cameraRef: undefined });
  expect(listener).toHaveBeenCalledTimes(1);
});
