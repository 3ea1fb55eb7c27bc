import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { type App, startApp } from '../../../test/startApp';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { logout } from '../../core/store/appReducer';
import { filteredSOSCountryCode } from '../country/SOSCountryCodeScreen';
import { getCustomEmergencyNumber } from '../numbers/findEmergencyNumbers';
import { listEmergencyButtons } from './EmergencyNumbers';
import { readSOS } from './readSOS';
import { dispatchLoadSOSData, getEmergencyNumbersByCountryCode, loadSOS, prepareSOS } from './sosService';

const paris = { latitude: 48.8566, longitude: 2.3522 };
const reversed = { method: 'GET', path: '/api/place/reverse/*' };
const own = { method: 'GET', path: '/api/sos/emergencyNumber' };

/** The buttons as they are read, and what they dial. */
const offered = ({ getState }: App, isSOSMultipleNumber = false) =>
  listEmergencyButtons(readSOS(getState()), isSOSMultipleNumber).map(({ text, number }) =>
    number && number !== text ? `${text} ${number}` : text,
  );

const start = async (ownNumber: string | null = null) => {
  const app = await startApp();
  phone.position = paris;
  await app.reply({ ...own, body: { result: ownNumber }, times: 9 });
  return app;
};

const alertOnly = 'Send SOS Alert Only';
const services = 'EMERGENCY SERVICES 555';

it.each([
  ['one number', { countryCode: 'fr', country: 'France' }, null, ['112', alertOnly]],
  [
    'several kinds',
    { countryCode: 'DE', country: 'Germany' },
    null,
    ['AMBULANCE 112', 'FIRE 112', 'POLICE 110', alertOnly],
  ],
  ['the organisation, too', { countryCode: 'FR', country: 'France' }, '555', [services, alertOnly]],
  ['no number that is known', { countryCode: 'AQ', country: 'Antarctica' }, null, ['112', alertOnly]],
])('offers what there is to call in a country with %s', async (_case, place, ownNumber, buttons) => {
  const app = await start(ownNumber);
  await app.reply({ ...reversed, body: place });
  await app.dispatch(loadSOS());
  expect(offered(app)).toEqual(buttons);
});

it.each([{ status: 404 }, { status: 204 }, { body: '' }])(
  'looks no longer for an address where there is none: %j',
  async (none) => {
    const app = await start();
    await app.reply({ ...reversed, ...none });
    await app.dispatch(loadSOS());
    expect(readSOS(app.getState()).isSearching).toBe(false);
  },
);

it('names the street for some 300 metres, and none that the person has left', async () => {
  const app = await start();
  await app.reply({ ...reversed, body: { street: 'Rue de Rivoli', countryCode: 'FR', country: 'France' } });
  await app.dispatch(loadSOS());
  const streetAfter = (degrees: number) => {
    const position = { ...paris, latitude: paris.latitude + degrees };
    app.dispatch(setPhonePosition({ ...position, takenAt: Date.now() }));
    return readSOS(app.getState()).place?.address?.street;
  };
  expect([0.002, 0.01].map(streetAfter)).toEqual(['Rue de Rivoli', undefined]);
});

it('keeps the numbers of the last country without a network, after a restart, too', async () => {
  const app = await start('555');
  await app.reply({ ...reversed, body: { countryCode: 'FR', country: 'France' } });
  await app.dispatch(loadSOS());
  expect(offered(app, true)).toEqual(['112', alertOnly, services, alertOnly]);
  app.dispatch(logout());
  // Whoever finds the phone learns neither the street nor the hour.
  const left = JSON.parse(phone.storage.get('@EMERGENCY_COUNTRY') ?? '') as object;
  expect(left).toHaveProperty('learnedAt', { latitude: 48.9, longitude: 2.4 });
  await app.stop();
  phone.isLocationOn = false;
  await app.dispatch(loadSOS());
  expect(readSOS(app.getState())).toMatchObject({
    isLoading: false,
    maySearch: false,
    locationBySelectedCountry: { country: 'France' },
  });
  expect(offered(app, true)).toEqual(['112', alertOnly, services, alertOnly]);
});

it.each([
  ['of the country at home', paris, 'POLICE 17'],
  ['that work everywhere after a flight', { latitude: 35.6895, longitude: 139.6917 }, '112'],
])('offers the numbers %s, when no service names the place', async (_case, position, number) => {
  const app = await start();
  const emergencyNumbers = [{ number: '15' }, { name: 'Police', number: '17' }];
  await app.reply({
    method: 'GET',
    path: '/emergencyNumbers',
    body: { result: [{ code: 'FR', emergencyNumbers }] },
  });
  await app.reply({ ...reversed, body: { countryCode: 'FR', country: 'France' } });
  await app.dispatch(loadSOS());
  phone.setNetwork(false);
  app.dispatch(setPhonePosition({ ...position, takenAt: Date.now() }));
  await app.dispatch(dispatchLoadSOSData(position));
  expect(offered(app)).toContain(number);
});

/** The phone has heard the time zone there, and knows nothing more. */
const loadInTokyo = async ({ dispatch }: App): Promise<void> => {
  const zone = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  zone.mockReturnValue({ timeZone: 'Asia/Tokyo' } as Intl.ResolvedDateTimeFormatOptions);
  await dispatch(loadSOS());
  zone.mockRestore();
};

it('offers the numbers that work everywhere after a flight with neither network nor position', async () => {
  const app = await start();
  await app.reply({ ...reversed, body: { countryCode: 'DE', country: 'Germany' } });
  await app.dispatch(loadSOS());
  expect(offered(app)).toContain('POLICE 110');
  phone.setNetwork(false);
  phone.isLocationOn = false;
  app.dispatch(setPhonePosition({ ...paris, takenAt: Date.now() - 11 * 3_600_000 }));
  await app.dispatch(loadSOS());
  expect(offered(app)).toContain('POLICE 110');
  await loadInTokyo(app);
  expect(offered(app)).toEqual(['112', alertOnly]);
});

it('forgets with a flight which country was picked before: no help is sent there', async () => {
  const app = await start();
  phone.isLocationOn = false;
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'DE', country: 'Germany' }));
  await app.dispatch(loadSOS());
  expect(offered(app)).toContain('POLICE 110');
  await loadInTokyo(app);
  expect(offered(app)).toEqual(['112', alertOnly]);
  const { place, sosSelectedName } = readSOS(app.getState());
  expect([place, sosSelectedName]).toEqual([undefined, undefined]);
});

it('offers the built-in numbers when the list is damaged and the service fails', async () => {
  const app = await start();
  phone.storage.set('@EMERGENCY_NUMBER_LIST', '[{');
  for (const path of ['/emergencyNumbers', '/emergencyNumbers/version'])
    await app.reply({ method: 'GET', path, status: 500 });
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'AM', country: 'Armenia' }));
  expect(offered(app)).toEqual(['AMBULANCE 103', 'FIRE 101', 'POLICE 102', alertOnly]);
  expect(phone.storage.get('@EMERGENCY_NUMBER_LIST')).toBe('[{');
});

it('offers every number that can be dialled, whatever is missing beside it', async () => {
  const app = await start();
  const emergencyNumbers = [
    null,
    { name: null, number: '15' },
    { name: 'Police', number: 17 },
    { name: 'Fire' },
    { name: 'Ambulance', number: 'N/A' },
  ];
  const result = [null, { code: 'XX' }, { code: 'FR', name: null, emergencyNumbers }];
  await app.reply({ method: 'GET', path: '/emergencyNumbers', body: { result } });
  phone.storage.delete('@EMERGENCY_NUMBER_LIST');
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'FR', country: 'France' }));
  expect(offered(app)).toEqual(['15', 'POLICE 17', alertOnly]);
});

it.each([{ body: {} }, { body: '"555"' }, { status: 204 }, { status: 503 }])(
  "keeps the organisation's own number when the service answers %j",
  async (reply) => {
    const app = await startApp();
    await app.reply({ ...own, body: { result: '555' } });
    await getCustomEmergencyNumber();
    await waitFor(() => expect(phone.storage.get('@CUSTOM_EMERGENCY_NUMBER')).toBe('{"result":"555"}'));
    await app.reply({ ...own, ...reply });
    expect(await getCustomEmergencyNumber()).toBe('555');
  },
);

it('shows the country that was picked where the position has none, whichever load ends last', async () => {
  const app = await start();
  await app.reply({ ...reversed, body: {}, delayMs: 50 });
  const loading = app.dispatch(dispatchLoadSOSData(paris));
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode: 'AL', country: 'Albania' }));
  await loading;
  expect(app.getState().sosReducer.locationBySelectedCountry?.country).toBe('Albania');
});

it('lets nobody wait for an answer that comes late, and who has not moved for none at all', async () => {
  const app = await start();
  const france = { countryCode: 'FR', country: 'France' };
  const waited = async () => {
    await app.reply({ ...reversed, body: france, delayMs: 6000 });
    const before = Date.now();
    await app.dispatch(prepareSOS());
    expect(offered(app)).toEqual(['112', alertOnly]);
    return Date.now() - before;
  };
  await app.dispatch(getEmergencyNumbersByCountryCode(france));
  expect(await waited()).toBeLessThan(5500);
  // The answer counts all the same.
  await waitFor(() => expect(app.getState().sosReducer.location?.country).toBe('France'));
  expect(await waited()).toBeLessThan(1500);
});

it('says the address of a place that the person has left of no other', async () => {
  const app = await start();
  await app.reply({ ...reversed, body: { countryCode: 'FR', country: 'France' }, delayMs: 300 });
  const loading = app.dispatch(dispatchLoadSOSData(paris));
  const lagos = { latitude: 6.5, longitude: 3.4 };
  app.dispatch(setPhonePosition({ ...lagos, takenAt: Date.now() }));
  await loading;
  expect(readSOS(app.getState()).place).toMatchObject({ position: lagos, address: undefined });
});

it.each([
  ['stays where it was, in the chosen country', 'FR', paris],
  ['goes to the chosen country, when the phone was in another one', 'AL', { latitude: 40.655 }],
])('help %s', async (_case, countryCode, position) => {
  const app = await start();
  await app.reply({ ...reversed, body: { countryCode: 'FR', country: 'France', city: 'Paris' } });
  await app.dispatch(loadSOS());
  const takenAt = Date.now() - 6 * 60_000;
  app.dispatch(setPhonePosition({ ...paris, takenAt }));
  await app.dispatch(getEmergencyNumbersByCountryCode({ countryCode, country: countryCode }));
  expect(readSOS(app.getState()).place).toMatchObject({ position, isHere: false });
});

it('searches from the third letter on, in all names and codes, and puts a short name first', () => {
  const rows = [
    { code: 'FR', name: 'France' },
    { code: 'US', name: 'United States' },
    { code: 'GB', name: 'Vereinigtes Königreich', words: 'United Kingdom, UK' },
  ];
  const found = (query: string) =>
    filteredSOSCountryCode(rows, query)
      .map(({ code }) => code)
      .join(' ');
  expect(found('us')).toBe('FR US GB');
  expect(found('uk')).toBe('GB FR US');
  expect(['ted', ' fr', 'kon', 'xyz'].map(found)).toEqual(['US GB', 'FR', 'GB', '']);
});
