import { deploymentSettings } from './deploymentSettings';

export const GooglePlaceAPIBaseUrl = deploymentSettings.places.googlePlaces;
