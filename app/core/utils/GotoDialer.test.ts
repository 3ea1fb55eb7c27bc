import { phone } from '../../../test/phone';
import { GotoDialer } from './GotoDialer';

it.each([
  ['+1 (555) 010-0101', 'tel://+15550100101'],
  ['0800 123,,4567#', 'tel://0800123,,4567%23'],
  ['911?body=x&y', 'tel://911'],
  ['+1 800-FLOWERS', 'tel://+18003569377'],
  ['1-800-got-junk', 'tel://18004685865'],
  ['**21*+19005550199#', 'tel://21*+19005550199%23'],
  ['+*#06#', 'tel://+06%23'],
  ['+1 555 010 0101 ext. 12', 'tel://+15550100101,12'],
])('dials %s', (number, address) => {
  GotoDialer(number);
  expect(phone.events).toEqual([{ kind: 'dial', detail: address }]);
});
