import type { Dayjs } from 'dayjs';

interface Writer {
  language: string;
  format(date: Date): string;
}

const writerOf = (language: string): Writer => {
  // The catalog writes every number with the digits 0 to 9.
  const formatter = new Intl.DateTimeFormat(`${language}-u-nu-latn`, { day: 'numeric', month: 'short' });
  return { language, format: (date) => formatter.format(date) };
};

let writer: Writer | undefined;

/** "21. Dez.", "21 Dec", "12月21日": as the language writes it. */
export const dayAndMonth = (time: Dayjs, language: string): string => {
  if (writer?.language !== language) writer = writerOf(language);
  return writer.format(time.toDate());
};
