import { dayjs } from './dayjs';
import { numberFormat } from './languageFormats';

let writer: { language: string; format: (value: number) => string } | undefined;

/** As the chosen language writes it: "0.4", "0,4", "645,904". */
export const writeNumber = (value: number): string => {
  const language = dayjs.locale();
  if (writer?.language !== language) {
    const { format } = numberFormat();
    writer = { language, format };
  }
  return writer.format(value);
};
