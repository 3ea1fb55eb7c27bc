import { deploymentSettings } from './deploymentSettings';

export const MapboxBaseUrl = deploymentSettings.places.mapbox;
