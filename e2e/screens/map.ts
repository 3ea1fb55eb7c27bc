import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';
import { drawer } from './drawer';

/** The map of what happens around the person, and the panel over it. */
export const mapScreen = (phone: Page) => {
  const camera = () =>
    phone.evaluate(() => ({ center: window.phone.map?.center, zoom: window.phone.map?.zoom }));
  return {
    map: byId(phone, 'mapbox'),
    cardTitle: byId(phone, 'txtWeatherEventsCardTitle'),
    cardText: byId(phone, 'txtDescription'),
    seeSource: byId(phone, 'btnSeeSource'),
    locateMe: byId(phone, 'btnLocalMe'),
    noLocation: byId(phone, 'conDashboardNoLocation'),
    open: async (): Promise<void> => {
      await drawer(phone).open();
      await drawer(phone).entry('MAP').click();
    },
    /** Taps a marker or an area, wherever it is. */
    tap: (id: string) =>
      expect(() => phone.evaluate((feature) => window.phone.map?.tap(feature), id)).toPass(),
    camera,
    /** Waits for the camera to rest near a place. */
    expectCameraAt: async (place: [number, number], zoom?: number): Promise<void> =>
      expect(async () => {
        const { center = [NaN, NaN], zoom: reached = NaN } = await camera();
        expect(center[0]).toBeCloseTo(place[0], 2);
        expect(center[1]).toBeCloseTo(place[1], 2);
        if (zoom !== undefined) expect(reached).toBeCloseTo(zoom, 1);
      }).toPass(),
  };
};
