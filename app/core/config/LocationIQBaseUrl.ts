import { deploymentSettings } from './deploymentSettings';

export const LocationIQBaseUrl = deploymentSettings.places.locationIq;
