import { dayjs } from '../../core/utils/dayjs';
import { checkOutMomentOf } from './SelectCheckOutDateScreen';

it.each([[0], [1], [4]])('ends a stay with its last day, %i days from now', (days) => {
  const last = dayjs().add(days, 'day');
  expect(checkOutMomentOf(last.format('YYYY-MM-DD'))).toEqual(last.endOf('day').toDate());
});

it('stays until tomorrow, if nobody says otherwise', () => {
  expect(checkOutMomentOf()).toEqual(dayjs().add(1, 'day').endOf('day').toDate());
});
