import { configureStore } from '@reduxjs/toolkit';
import dayjs from 'dayjs';

import { fillPorts } from '../core/ports';
import { deviceLocale } from '../platform/deviceLocale';
import { keyValueStorage } from '../platform/keyValueStorage';
import { doneCodeSelection } from './doneCodeSelection';
import { defaultLanguage, languageCodeReducer } from './languageCodeReducer';
import { languageList } from './languageList';
import { localeStrings } from './localeStrings';

/** A phone that keeps its layout switches until it starts again. */
const mockPhone = { identifier: 'en_US', isRTL: false, forced: false, done: [] as string[] };

jest.mock('../platform/deviceLocale', () => ({
  deviceLocale: {
    localeIdentifier: () => mockPhone.identifier,
    get isRTL() {
      return mockPhone.isRTL;
    },
    allowRTL: () => undefined,
    announceLanguage: () => undefined,
    forceRTL: (forced: boolean) => {
      mockPhone.forced = forced;
    },
    restartApplication: () => {
      mockPhone.isRTL = mockPhone.forced;
      mockPhone.done.push('restart');
      return Promise.resolve();
    },
  },
}));

const store = configureStore({ reducer: { languageCodeReducer } });
const choose = (code?: string, isInitial = false) => {
  const entry = languageList.find((language) => language.code === code);
  return store.dispatch(doneCodeSelection(entry, isInitial) as never);
};

beforeEach(() => {
  Object.assign(mockPhone, { identifier: 'en_US', isRTL: false, forced: false, done: [] });
  fillPorts({ saveSessionInfo: () => Promise.resolve(void mockPhone.done.push('save')) });
});

it('puts a language in force everywhere: texts, dates, slice and storage', async () => {
  mockPhone.identifier = 'de_DE';
  await choose('FR');
  expect(localeStrings.getLanguage()).toBe('fr');
  expect(dayjs('2026-03-01').format('MMMM')).toBe('mars');
  expect(store.getState().languageCodeReducer.selectedLanguage.code).toBe('FR');
  expect(JSON.parse((await keyValueStorage.get('SELECTED_LANGUAGE')) ?? '')).toMatchObject({ code: 'FR' });
  expect(await keyValueStorage.get('en_US')).toBe('de_DE');
  await choose();
  expect(localeStrings.getLanguage()).toBe('fr');
});

it('takes the phone language at the first start', async () => {
  mockPhone.identifier = 'ja_JP';
  await choose(undefined, true);
  expect(store.getState().languageCodeReducer.selectedLanguage.code).toBe('JP');
});

it('starts with the default entry when a stored language is damaged', async () => {
  await keyValueStorage.set('SELECTED_LANGUAGE', '{"name":');
  await choose();
  expect(store.getState().languageCodeReducer.selectedLanguage).toEqual(defaultLanguage);
});

it('takes the phone language in place of a stored one that the list lacks', async () => {
  mockPhone.identifier = 'de_DE';
  const stored = { name: 'Klingon', code: 'KL', localeCode: 'tlh', timeLocaleCode: 'tlh' };
  await keyValueStorage.set('SELECTED_LANGUAGE', JSON.stringify(stored));
  await choose();
  expect(localeStrings.getLanguage()).toBe('de');
  expect(JSON.parse((await keyValueStorage.get('SELECTED_LANGUAGE')) ?? '')).toMatchObject({ code: 'DE' });
});

it('restarts once for each change of direction, with the session saved before', async () => {
  await choose('AE');
  expect(mockPhone).toMatchObject({ isRTL: true, done: ['save', 'restart'] });
  await choose('AE');
  expect(mockPhone.done).toHaveLength(2);
  await choose('US');
  expect(mockPhone).toMatchObject({ isRTL: false, done: ['save', 'restart', 'save', 'restart'] });
  await choose('US');
  expect(mockPhone.done).toHaveLength(4);
});

it('leaves a phone of another right-to-left language alone at the first start', async () => {
  Object.assign(mockPhone, { identifier: 'he_IL', isRTL: true });
  await choose(undefined, true);
  expect(mockPhone.done).toEqual([]);
  await choose('US');
  expect(deviceLocale.isRTL).toBe(false);
});
