import { dayjs } from '../../core/utils/dayjs';
import { checkOutMomentOf } from './SelectCheckOutDateScreen';

it('ends a stay as its last day begins, and one until today with the day', () => {
  const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD');
  expect(checkOutMomentOf(day(1))).toEqual(dayjs().add(1, 'day').startOf('day').toDate());
  expect(checkOutMomentOf(day(0))).toEqual(dayjs().endOf('day').toDate());
});
