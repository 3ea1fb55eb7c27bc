import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { drawer } from './drawer';

interface Place {
  latitude: number;
  longitude: number;
}

/** The map of what happens around the person, and the cards of its panel. */
export const mapScreen = (phone: Page) => {
  const camera = () =>
    phone.evaluate(() => ({ center: window.phone.map?.center, zoom: window.phone.map?.zoom }));
  return {
    map: byId(phone, 'mapbox'),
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
    /** Waits for the end of a flight. */
    expectCameraAt: ({ latitude, longitude }: Place, expectedZoom: number): Promise<void> =>
      expect(async () => {
        const { center: [east = NaN, north = NaN] = [], zoom = NaN } = await camera();
        expect(Math.abs(east - longitude) + Math.abs(north - latitude)).toBeLessThan(0.001);
        expect(zoom).toBeCloseTo(expectedZoom, 1);
      }).toPass(),
  };
};
