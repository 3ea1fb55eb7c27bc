import type { Page } from '@playwright/test';

import { lookBelow } from '../../app/core/utils/geodesy';
import { byId, expect } from '../fixtures';
import { drawer } from './drawer';

interface Place {
  latitude: number;
  longitude: number;
}

/** The buttons cover so much of the map from above, and these from below. */
export const covers = { buttons: 108, trips: 140, panel: 334 };
/** What the map shows stands in the middle between them, so far above its own. */
export const aboveMiddle = (covered: number): number => (covered - covers.buttons) / 2;

/** The map of what happens around the person, and the cards of its panel. */
export const mapScreen = (phone: Page) => {
  const camera = () =>
    phone.evaluate(() => ({ center: window.phone.map?.center, zoom: window.phone.map?.zoom }));
  return {
    map: byId(phone, 'mapbox'),
    scale: phone.locator('.maplibregl-ctrl-scale'),
    eventCard: byId(phone, 'conWeatherCard'),
    closeEvent: byId(phone, 'conWeatherCardHandle'),
    alertCard: byId(phone, 'conAlertDetailsCard').first(),
    closeAlert: byId(phone, 'conAlertDetailsCardHandle'),
    noLocation: byId(phone, 'conDashboardNoLocation'),
    turnOn: byId(phone, 'btnTurnOnLocation'),
    open: async (): Promise<void> => {
      await drawer(phone).open();
      await drawer(phone).entry('MAP').click();
      // The map of the home screen has gone.
      await expect(byId(phone, 'btnMapBack').or(byId(phone, 'conDashboardNoLocation')).first()).toBeVisible();
    },
    /** Taps a feature, wherever it is, once there is a map that has it. */
    tap: (id: string): Promise<void> =>
      expect(async () => {
        const hasMap = await phone.evaluate((feature) => {
          window.phone.map?.tap(feature);
          return Boolean(window.phone.map);
        }, id);
        expect(hasMap).toBe(true);
      }).toPass(),
    camera,
    /** Waits for the end of a flight. The place is to be seen so far above the middle of the map. */
    expectCameraAt: ({ latitude, longitude }: Place, expectedZoom: number, above = 0): Promise<void> =>
      expect(async () => {
        const { center: [east = NaN, north = NaN] = [], zoom = NaN } = await camera();
        const expected = lookBelow([longitude, latitude], expectedZoom, above);
        expect(Math.abs(east - expected[0]) + Math.abs(north - expected[1])).toBeLessThan(0.001);
        // Nobody sees a tenth.
        expect(Math.abs(zoom - expectedZoom)).toBeLessThan(0.1);
      }).toPass(),
  };
};
