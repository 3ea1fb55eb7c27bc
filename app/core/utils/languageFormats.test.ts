/*
 * Checks written dates against an imitation of Android's formatter; the locale imports register
 * the languages that dayjs switches to.
 */
import 'dayjs/locale/th';
import 'dayjs/locale/zh-cn';
import 'dayjs/locale/zh-tw';

import { dayjs } from './dayjs';
import { dateFormat, writeYear } from './languageFormats';

/**
 * Taken before the spy replaces it; otherwise asOnPhone would call itself without end.
 */
const { DateTimeFormat } = Intl;

/** Android knows no "gregory", and Chinese by its letters alone; for others it takes the phone's own language. */
const asOnPhone = ((tag: string, options?: Intl.DateTimeFormatOptions) =>
  new DateTimeFormat(tag.replace('-ca-gregory', '').replace(/^zh-[a-z]{2}\b/, 'en'), options)) as never;

beforeEach(() => jest.spyOn(Intl, 'DateTimeFormat').mockImplementation(asOnPhone));
afterEach(() => {
  jest.restoreAllMocks();
  dayjs.locale('en');
});

it.each([
  ['en', 'Jan 15, 2024'],
  ['th', '15 ม.ค. 2024'],
  ['zh-cn', '2024年1月15日'],
  ['zh-tw', '2024年1月15日'],
])('writes days in %s as the catalog does', (language, text) => {
  dayjs.locale(language);
  const format = dateFormat({ day: 'numeric', month: 'short', year: 'numeric' });
  // The Thai calendar gives 2567 here, which writeYear turns back into 2024.
  expect(writeYear(format, new Date(2024, 0, 15))).toBe(text);
});
