import { buildSettings } from '../device/buildSettings';
import type { MapService } from './MapView.types';

let accessToken: string | null = null;

export const mapService: MapService = {
  setAccessToken: (token) => {
    accessToken = token;
  },
  accessToken: () => accessToken,
  styleUrl: () => (buildSettings.deployment as { mapStyle?: string } | undefined)?.mapStyle,
};
