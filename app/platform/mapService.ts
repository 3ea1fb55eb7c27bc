/*
 * Holds the map's access token in memory, null until it is set, and reads the style's address from
 * the build settings, undefined without a deployment.
 */
import { buildSettings } from './buildSettings';
import type { MapService } from './mapView.types';

let accessToken: string | null = null;

export const mapService: MapService = {
  setAccessToken: (token) => {
    accessToken = token;
  },
  accessToken: () => accessToken,
  styleUrl: () => (buildSettings.deployment as { mapStyle?: string } | undefined)?.mapStyle,
};
