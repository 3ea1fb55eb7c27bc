import { dayjs } from '../../core/utils/dayjs';
import { checkOutMomentOf } from './SelectCheckOutDateScreen';

it.each([
  ['today', 0],
  ['tomorrow', 1],
  ['in four days', 4],
])('ends a stay that lasts until %s with that day', (_when, days) => {
  const last = dayjs().add(days, 'day');
  const moment = dayjs(checkOutMomentOf(last.format('YYYY-MM-DD')));
  expect(moment.add(1, 'second').valueOf()).toBe(last.add(1, 'day').startOf('day').valueOf());
});

it('lasts until tomorrow, if nobody says otherwise', () => {
  expect(checkOutMomentOf()).toEqual(checkOutMomentOf(dayjs().add(1, 'day').format('YYYY-MM-DD')));
});
