import { dayjs } from './dayjs';

/** Newer phones find Chinese by its letters alone. */
const byLetters: Readonly<Record<string, string>> = { 'zh-cn': 'zh-Hans', 'zh-tw': 'zh-Hant' };

const language = (): string => byLetters[dayjs.locale()] ?? dayjs.locale();

/** How the chosen language writes numbers. The catalog writes each with the digits 0 to 9. */
export const numberFormat = (): Intl.NumberFormat => new Intl.NumberFormat(`${language()}-u-nu-latn`);

/** How it writes days and zones. */
export const dateFormat = (options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat =>
  new Intl.DateTimeFormat(`${language()}-u-ca-gregory-nu-latn`, options);

/** A day with its year. A phone counts Thai years from the Buddha on, whatever it is told; the catalog doesn't. */
export const writeYear = (format: Intl.DateTimeFormat, date: Date): string => {
  const year = date.getFullYear();
  return format.format(date).replace(String(year + 543), String(year));
};
