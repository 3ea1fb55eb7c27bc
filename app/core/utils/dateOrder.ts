import { dayjs, TimeFormat } from './dayjs';

/** How the chosen language writes a date in numbers, for example "MM/DD/YYYY" or "DD.MM.YYYY". */
export const dateOrder = (): string => dayjs.Ls[dayjs.locale()]?.formats?.L ?? TimeFormat.SHORT_DATE;
