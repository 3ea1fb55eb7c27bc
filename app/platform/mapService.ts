import type { MapService } from './mapView.types';

let accessToken: string | null = null;

export const mapService: MapService = {
  setAccessToken: (token) => {
    accessToken = token;
  },
  accessToken: () => accessToken,
};
