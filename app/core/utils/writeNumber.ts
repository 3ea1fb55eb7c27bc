import { dayjs } from './dayjs';

let writer: { language: string; format: (value: number) => string } | undefined;

/** As the chosen language writes it: "0.4", "0,4", "645,904". */
export const writeNumber = (value: number): string => {
  const language = dayjs.locale();
  if (writer?.language !== language) {
    // The catalog writes every number with the digits 0 to 9.
    const { format } = new Intl.NumberFormat(`${language}-u-nu-latn`);
    writer = { language, format };
  }
  return writer.format(value);
};
