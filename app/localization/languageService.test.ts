import dayjs from 'dayjs';

import { phone } from '../../test/phone';
import { untilPhoneIsRead } from '../core/lifecycle/phoneFacts';
import { currentStore } from '../core/store/currentStore';
import { joinFeatures } from '../start/joinFeatures';
import { defaultLanguage } from './languageCodeReducer';
import { languageList } from './languageList';
import { doneCodeSelection, matchLanguage, normaliseLocale } from './languageService';
import { localeStrings } from './localeStrings';

it.each([
  ['en_US', 'US'],
  ['en_US_POSIX', 'US'],
  ['en_AU', 'GB'],
  ['en', 'GB'],
  ['fr_BE', 'FR'],
  ['fr_CA', 'CA'],
  ['pt', 'PT'],
  ['pt_BR', 'BR'],
  ['es_US', 'ES'],
  ['zh_Hant_TW', 'TW'],
  ['zh_Hans_SG', 'CN'],
  ['zh_HK', 'CN'],
  ['ko-Kore_KR', 'KR'],
  ['ar_EG', 'AE'],
  ['ar', 'AE'],
  ['de_DE@calendar=gregorian', 'DE'],
  ['pt_BR_#u-fw-mon', 'BR'],
  ['zh_HK_#Hant_u-mu-celsius', 'TW'],
  ['nn_NO', 'US'],
  ['uk_UA', 'US'],
  ['', 'US'],
  [null, 'US'],
])('a phone set to %s finds the row %s', (identifier, code) => {
  expect(matchLanguage(normaliseLocale(identifier)).code).toBe(code);
});

const choose = (code?: string, isInitial = false) =>
  currentStore.dispatch(
    doneCodeSelection(
      languageList.find((language) => language.code === code),
      isInitial,
    ),
  );
const selected = () => currentStore.getState().languageCodeReducer.selectedLanguage;
const stored = () => JSON.parse(phone.storage.get('SELECTED_LANGUAGE') ?? '') as unknown;

beforeEach(() => void joinFeatures());

it('puts a language in force everywhere: texts, dates, slice and storage', async () => {
  phone.locale = 'de_DE';
  await choose('FR');
  expect(localeStrings.getLanguage()).toBe('fr');
  expect(dayjs('2026-03-01').format('MMMM')).toBe('mars');
  expect(selected().code).toBe('FR');
  expect(stored()).toMatchObject({ code: 'FR' });
  expect(phone.storage.get('en_US')).toBe('de_DE');
  await choose();
  expect(localeStrings.getLanguage()).toBe('fr');
});

it('takes the phone language at the first start', async () => {
  phone.locale = 'ja_JP';
  await choose(undefined, true);
  expect(selected().code).toBe('JP');
});

it('starts with the default entry when a stored language is damaged', async () => {
  phone.storage.set('SELECTED_LANGUAGE', '{"name":');
  await choose();
  expect(selected()).toEqual(defaultLanguage);
});

it('takes the phone language in place of a stored one that the list lacks', async () => {
  phone.locale = 'de_DE';
  const klingon = { name: 'Klingon', code: 'KL', localeCode: 'tlh', timeLocaleCode: 'tlh' };
  phone.storage.set('SELECTED_LANGUAGE', JSON.stringify(klingon));
  await choose();
  expect(localeStrings.getLanguage()).toBe('de');
  expect(stored()).toMatchObject({ code: 'DE' });
});

it('restarts once for each change of direction', async () => {
  await untilPhoneIsRead();
  await choose('AE');
  expect(phone).toMatchObject({ isRTL: true, areSidesSwapped: false });
  expect(phone.events).toMatchObject([{ kind: 'restart' }]);
  await choose('AE');
  expect(phone.events).toHaveLength(1);
  await choose('US');
  expect(phone.isRTL).toBe(false);
  await choose('US');
  expect(phone.events).toHaveLength(2);
});

it('leaves a phone of another right-to-left language alone at the first start', async () => {
  Object.assign(phone, { locale: 'he_IL', isRTL: true });
  await choose(undefined, true);
  expect(phone.events).toEqual([]);
  await choose('US');
  expect(phone.isRTL).toBe(false);
});
