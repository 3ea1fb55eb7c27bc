import { buildSettings } from '../device/buildSettings.web';
import type { Coordinates } from '../location/position.types';
import { readSettings } from './phoneSettings';

/** Where something always happens: the local back end sees to it. */
export const cities = {
  London: { latitude: 51.5074, longitude: -0.1278, accuracy: 50 },
  Berlin: { latitude: 52.5244, longitude: 13.4105, accuracy: 50 },
  Paris: { latitude: 48.8534, longitude: 2.3488, accuracy: 50 },
  'New York': { latitude: 40.7306, longitude: -73.9866, accuracy: 50 },
  Boston: { latitude: 42.3554, longitude: -71.0605, accuracy: 50 },
};

export type City = keyof typeof cities;

/** Not with a real deployment: help would be sent there. */
export const canChoosePlace = !buildSettings.deployment;

/** Where the person has put the phone; undefined where the browser is. */
export const findChosenPlace = (): Coordinates | undefined => {
  const { city } = readSettings();
  return canChoosePlace && city ? cities[city] : undefined;
};
