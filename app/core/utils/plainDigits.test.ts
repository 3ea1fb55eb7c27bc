import { toPlainDigits } from './plainDigits';

it.each([
  ['٠١٢٣٤٥٦٧٨٩', '0123456789'],
  ['۰۱۲۳۴۵۶۷۸۹', '0123456789'],
  ['०१२३४५६७८९', '0123456789'],
  ['๐๑๒๓๔๕๖๗๘๙', '0123456789'],
  ['０１２３４５６７８９', '0123456789'],
  ['+1 (555) ٤٢ x', '+1 (555) 42 x'],
])('reads %s', (typed, plain) => {
  expect(toPlainDigits(typed)).toBe(plain);
});
