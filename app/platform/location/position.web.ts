import { recordEvent } from '../browser/phoneEvents';
import { listenToSettings, readSettings } from '../browser/phoneSettings';
import { canChoosePlace, cities, type City, findChosenPlace } from '../browser/places';
import { permissions } from '../device/permissions.web';
import type { Coordinates, DevicePosition, Position, PositionError } from './position.types';

const refused: PositionError = { code: 1, message: 'Location permission not granted', PERMISSION_DENIED: 1 };
const servicesOff: PositionError = { code: 5, message: 'Location settings are not satisfied' };

/**
 * Field by field, because the browser keeps these values in getters on the prototype: a spread
 * would copy none of them.
 */
const toCoordinates = ({ coords }: GeolocationPosition): Coordinates => {
  const { latitude, longitude, accuracy, altitude, heading, speed } = coords;
  return { latitude, longitude, accuracy, altitude, heading, speed };
};

/**
 * A refusal by the browser becomes the same object as one by the phone's permission. Codes 2 and 3
 * keep the browser's message.
 */
const toError = ({ code, message }: GeolocationPositionError): PositionError =>
  code === refused.code ? refused : { code, message };

/** The browser has no way to know; one that is only slow runs into its time limit instead. */
const unavailable = 2;
let hasPosition = false;
let hasToldPlace = false;

/**
 * Many a desktop knows no position. The simulated phone then stands in London, and says so beside itself. In a browser
 * that a test steers, the test decides.
 */
const standInLondon = (): DevicePosition | undefined => {
  if (hasPosition || !canChoosePlace || navigator.webdriver) return undefined;
  if (!hasToldPlace) recordEvent('place', 'London: this browser knows no position');
  hasToldPlace = true;
  return { coords: cities.London, timestamp: Date.now() };
};

const isAllowed = async (): Promise<boolean> => (await permissions.check('fineLocation')) === 'granted';

const current: Position['current'] = async (options = {}) => {
  // Both refusals come before the chosen place, so choosing a city doesn't get round a missing
  // permission or switched-off services.
  if (!(await isAllowed())) return Promise.reject(refused);
  if (!readSettings().locationServicesOn) return Promise.reject(servicesOff);
  const chosen = findChosenPlace();
  if (chosen) return { coords: chosen, timestamp: Date.now() };
  const { highAccuracy: enableHighAccuracy, maximumAge, timeout } = options;
  return new Promise<DevicePosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      (found) => {
        hasPosition = true;
        resolve({ coords: toCoordinates(found), timestamp: found.timestamp });
      },
      (error) => {
        const place = error.code === unavailable ? standInLondon() : undefined;
        if (place) resolve(place);
        else reject(toError(error));
      },
      { enableHighAccuracy, maximumAge, timeout },
    );
  });
};

/** Tells at once where the person has put the phone, and puts it later. */
const watchChoice = (listener: (found: Coordinates) => void): (() => void) => {
  let told: City | undefined;
  const tell = (): void => {
    const { city } = readSettings();
    if (city === told) return;
    // Set before the lookup ends, so other settings may change meanwhile without starting a second
    // one. A failed lookup isn't repeated until the city changes.
    told = city;
    current().then(
      ({ coords }) => listener(coords),
      () => undefined,
    );
  };
  tell();
  return listenToSettings(tell);
};

const watch: Position['watch'] = (_options, listener) => {
  let id: number | undefined;
  let active = true;
  // A lookup may still be running when the watch ends; `active` then keeps its result from the
  // listener.
  const stopWatchingChoice = watchChoice((found) => active && listener([found]));
  void isAllowed().then((allowed) => {
    // The permission may be answered after the watch was ended. A browser watch begun then would
    // have nobody left to clear it.
    if (allowed && active)
      id = navigator.geolocation.watchPosition((found) => {
        if (!findChosenPlace()) listener([toCoordinates(found)]);
      });
  });
  return () => {
    active = false;
    stopWatchingChoice();
    if (id !== undefined) navigator.geolocation.clearWatch(id);
  };
};

export const position: Position = {
  current,
  currentInBackground: async (options) => (await current(options)).coords,
  watch,
};
