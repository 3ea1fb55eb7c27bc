import type { Host } from '../run/createHost';
import type { Modules } from '../run/modules.types';
import type { OpenView } from '../run/views';

const noToken =
  'MapboxConfigurationException: Using MapView, MapSurface, Snapshotter or other Map components requires providing a ' +
  'valid access token when inflating or creating the map.';

/** Nobody has moved it. */
const atRest = {
  properties: { center: [0, 0], zoom: 10, heading: 0, pitch: 0 },
  gestures: { isGestureActive: false },
};

/** The library's names, as its phone half hands them over. */
const constants = {
  StyleURL: { Street: 'mapbox://styles/mapbox/streets-v12' },
  TileServers: { Mapbox: 'mapbox' },
  StyleSource: { DefaultSourceID: 'composite' },
  LineJoin: { Bevel: 'bevel', Round: 'round', Miter: 'miter' },
  CameraModes: { Flight: 1, Ease: 2, Linear: 3, Move: 4, None: 5 },
  OfflinePackDownloadState: {
    Inactive: 'inactive',
    Active: 'active',
    Complete: 'complete',
    Unknown: 'unknown',
  },
  OfflineCallbackName: { Error: 'MapboOfflineRegionError', Progress: 'MapboxOfflineRegionProgress' },
  LocationCallbackName: { Update: 'MapboxUserLocationUpdate' },
  EventTypes: {
    MapClick: 'press',
    MapLongClick: 'longpress',
    CameraChanged: 'camerachanged',
    MapIdle: 'mapidle',
    DidFinishLoadingStyle: 'didfinishloadingstyle',
  },
};

const openMapView =
  (check: () => void): OpenView =>
  (_node, tell) => {
    check();
    // The service has its style and its first tiles.
    setImmediate(() => {
      tell('topMapChange', { type: constants.EventTypes.DidFinishLoadingStyle, payload: {} });
      tell('topMapChange', { type: constants.EventTypes.MapIdle, payload: atRest });
    });
    return {};
  };

/**
 * The map service. Its library makes a native map also to switch telemetry off, and throws on the system's own thread when no
 * token is there yet: nobody can catch that.
 */
export const openMapService = ({ end }: Host) => {
  let token = '';
  const check = (): void => {
    if (!token.trim()) end(noToken);
  };
  const done = () => Promise.resolve(null);
  const modules: Modules = {
    react: {
      RNMBXModule: {
        ...constants,
        setTelemetryEnabled: check,
        setAccessToken: (given: string | null) => {
          token = given ?? '';
          return Promise.resolve(given);
        },
      },
      RNMBXLogging: { setLogLevel: () => undefined },
      RNMBXLocationModule: { start: () => undefined, stop: () => undefined },
      RNMBXMapViewModule: { setHandledMapChangedEvents: done },
      RNMBXCameraModule: { updateCameraStop: done },
    },
  };
  return { modules, views: { RNMBXMapView: openMapView(check) } };
};
