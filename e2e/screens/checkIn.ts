import type { Page } from '@playwright/test';

import { byId, expect } from '../fixtures';

/** The screens that pick a place: check-in, the place of an incident, and the search. */
export const placeScreens = (phone: Page) => {
  const map = byId(phone, 'mapboxPickPlace');
  return {
    map,
    title: byId(phone, 'HeaderTitle'),
    close: byId(phone, 'btnNavClose'),
    back: byId(phone, 'btnCommonBack'),
    searchBar: byId(phone, 'inpSearchLocationBarDefault'),
    locate: byId(phone, 'btnSearchLocationBarRecenter'),
    searchField: byId(phone, 'inpSearchLocationBar'),
    place: (row: number) => byId(phone, `btnLocation${row}`),
    placeName: (row: number) => byId(phone, `txtLocation${row}`),
    nothingFound: byId(phone, 'NoResultsTitle'),
    loadAgain: byId(phone, 'btnLoadAgain'),
    next: byId(phone, 'btnNEXT'),
    /** Holds a finger on the map, once it is there: it brings its pin. */
    longPress: async (position: { x: number; y: number }): Promise<void> => {
      await expect(map.locator('.maplibregl-marker')).toBeVisible();
      await map.click({ position, delay: 700 });
    },
  };
};

export const checkIn = (phone: Page) => ({
  open: byId(phone, 'btnMapCardCheckIn'),
  openCheckedIn: byId(phone, 'btnMapCardCheckOut'),
  label: byId(phone, 'txtCheckInAddressLabel'),
  address: byId(phone, 'txtCheckInAddress'),
  until: byId(phone, 'txtCheckOutDate'),
  checkOut: byId(phone, 'btnCHECKOUT'),
  datePicker: byId(phone, 'conDatePicker'),
  dateError: byId(phone, 'txtCheckOutDateError'),
  checkIn: byId(phone, 'btnConfirmCheckIn'),
  question: byId(phone, 'txtPopupDescription'),
  cancel: byId(phone, 'btnCANCEL'),
  confirm: byId(phone, 'btnOK'),
});
