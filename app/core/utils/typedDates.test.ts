import { maskDate } from '../../components/forms/PickDateInput';
import { languageList } from '../../localization/languageList';
import { setLanguageForTimeFunctions } from '../../localization/setLanguageForTimeFunctions';
import { dateOrder } from './dateOrder';
import { dayjs, TimeFormat } from './dayjs';
import {
  checkDate,
  DateFormatType,
  dateToStandard,
  formatDateString,
  formatSelectedDays,
  getMonthDiff,
  returnEarlyDate,
  returnLaterDate,
} from './typedDates';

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

it('puts the date of another order into the standard one', () => {
  expect(dateToStandard(DateFormatType.DayMonthLongYear, '31/12/2024')).toBe('12/31/2024');
  expect(dateToStandard(DateFormatType.LongYearMonthDay, '2024-12-31')).toBe('12/31/2024');
  expect(dateToStandard(DateFormatType.MonthDayLongYear, '12/31/2024')).toBeUndefined();
});

it('reports a date within five years', () => {
  const onDay = jest.fn();
  expect(getMonthDiff('03/20/2025', onDay)).toBe(2);
  expect(onDay).toHaveBeenCalledWith('2025-03-20');
  expect(getMonthDiff('03/20/2035', onDay)).toBe(122);
  expect(getMonthDiff('03/2', onDay)).toBeUndefined();
  expect(onDay).toHaveBeenCalledTimes(1);
});

it('finds the earlier and the later date', () => {
  expect(returnEarlyDate('2025-03-10', '2025-03-02')).toBe('2025-03-02');
  expect(returnLaterDate('2025-03-10', '2025-03-02')).toBe('2025-03-10');
  expect(returnEarlyDate('2025-03-10', '2025-03-10')).toBeUndefined();
});
