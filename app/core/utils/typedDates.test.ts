import { maskDate } from '../../components/forms/PickDateInput';
import { languageList } from '../../localization/languageList';
import { setLanguageForTimeFunctions } from '../../localization/setLanguageForTimeFunctions';
import { dateOrder } from './dateOrder';
import { dayjs, TimeFormat } from './dayjs';
import { checkDate, formatDateString, formatSelectedDays, isTooFarAway } from './typedDates';

beforeAll(() => jest.useFakeTimers({ now: new Date(2025, 0, 15, 14) }));
afterAll(() => jest.useRealTimers());

describe('dates in numbers', () => {
  afterEach(() => dayjs.locale('en'));

  it.each(languageList.map(({ name, timeLocaleCode }) => [name, timeLocaleCode]))(
    'are typed as they are read: %s',
    async (_name, code) => {
      await setLanguageForTimeFunctions(code);
      const shown = dayjs('2024-12-31').format(TimeFormat.LOCALE_DATE_FORMAT);
      expect(formatSelectedDays(shown, dateOrder())).toBe('2024-12-31');
      expect(checkDate(shown)).toBe(true);
      expect(maskDate(shown.replace(/\D/g, ''), '')).toBe(shown);
    },
  );
});

it.each([
  ['12/31/2024', 'MM/DD/YYYY'],
  ['31/12/2024', 'DD/MM/YYYY'],
  ['2024/12/31', 'YYYY/MM/DD'],
  ['31.12.2024', 'DD.MM.YYYY'],
  ['31-12-2024', 'DD-MM-YYYY'],
  ['2024. 12. 31.', 'YYYY. MM. DD.'],
])('turns %s into a day and back', (text, order) => {
  expect(formatSelectedDays(text, order)).toBe('2024-12-31');
  expect(formatDateString('2024-12-31', order)).toBe(text);
  expect(checkDate(text, order)).toBe(true);
});

it.each([
  ['', false],
  ['1', true],
  ['13', false],
  ['02/30', false],
  ['02/29/2023', false],
  ['02/29/2024', true],
  ['02/29/20245', false],
  ['02/16/2030', false],
  ['02/16/203', true],
  ['01/14/2030', true],
])('judges the typed text "%s": %s', (text, isAcceptable) => {
  expect(checkDate(text, 'MM/DD/YYYY')).toBe(isAcceptable);
});

it.each([
  ['01/16/2030', false],
  ['02/16/2030', true],
  ['02/30/2030', false],
  ['02/16/203', false],
])('calls "%s" too far away: %s', (text, isTooFar) => {
  expect(isTooFarAway(text, 'MM/DD/YYYY')).toBe(isTooFar);
});
