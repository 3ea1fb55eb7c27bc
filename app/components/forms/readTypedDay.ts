import { dateOrder } from '../../core/utils/dateOrder';
import { dayjs } from '../../core/utils/dayjs';
import { formatSelectedDays } from '../../core/utils/typedDates';

/** A date that was typed to its end as "YYYY-MM-DD"; nothing for a text that is no date. */
export const readTypedDay = (text: string, order = dateOrder): string | undefined => {
  const day = formatSelectedDays(text, order);
  return text.length === order.length && dayjs(day, 'YYYY-MM-DD', true).isValid() ? day : undefined;
};
