import { fullName } from './UserDetailsCard';

const letters = (count: number) => 'A'.repeat(count);

it.each([
  ['Ann', 'Lee', 'Ann Lee'],
  [letters(23), 'Lee', `${letters(23)} Lee`],
  [letters(24), letters(24), `A. ${letters(24)}`],
  [letters(23), letters(24), `${letters(23)} A.`],
  [undefined, 'Lee', 'Lee'],
  ['Ann', undefined, 'Ann'],
  [undefined, undefined, ''],
])('writes %s %s as "%s"', (firstName, lastName, name) => {
  expect(fullName({ firstName, lastName })).toBe(name);
});
