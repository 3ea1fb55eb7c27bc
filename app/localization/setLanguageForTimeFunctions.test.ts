import { formatLongDateAndTime, formatTimestamp } from '../core/utils/dateTimeUtils';
import { dayjs } from '../core/utils/dayjs';
import { languageList } from './languageList';
import { localeStrings } from './localeStrings';
import { setLanguageForTimeFunctions } from './setLanguageForTimeFunctions';

const now = new Date(2026, 2, 5, 23, 30);
const thisEvening = new Date(2026, 2, 5, 22, 45).toISOString();

beforeAll(() => jest.useFakeTimers({ now }));
afterAll(async () => {
  jest.useRealTimers();
  dayjs.locale('en');
  await localeStrings.setLocale('en_US');
});

it.each(languageList.filter(({ code }) => code !== 'US'))(
  '$name has its own words and order for a time',
  async ({ code, localeCode, timeLocaleCode }) => {
    await localeStrings.setLocale(localeCode);
    await setLanguageForTimeFunctions(timeLocaleCode);
    const texts = [formatTimestamp(thisEvening), formatLongDateAndTime(thisEvening)].join(' ');
    expect(texts).toMatch(/22[:.]45|10:45/);
    expect(texts).not.toMatch(code === 'GB' ? /\b[ap]m\b/i : /\b([ap]m|at|today)\b/i);
    expect(texts).not.toContain('03/05/2026');
  },
);

it.each([
  ['hi', 3, 'रात 3:00 बजे'],
  ['hi', 9, 'सुबह 9:00 बजे'],
  ['hi', 12, 'दोपहर 12:00 बजे'],
  ['hi', 19, 'शाम 7:00 बजे'],
  ['hi', 22, 'रात 10:00 बजे'],
  ['el', 9, '9:00 π.μ.'],
  ['el', 12, '12:00 μ.μ.'],
])('writes in %s the hour %s as "%s"', async (locale, hour, text) => {
  await setLanguageForTimeFunctions(locale);
  expect(dayjs(new Date(2026, 2, 5, hour)).format('LT')).toBe(text);
});

it.each([
  [2, 'منذ ساعتين'],
  [3, 'منذ 3 ساعات'],
  [11, 'منذ 11 ساعة'],
])('counts %i hours as Arabic does', async (hours, text) => {
  await setLanguageForTimeFunctions('ar');
  expect(dayjs(now).subtract(hours, 'hour').fromNow()).toBe(text);
});
