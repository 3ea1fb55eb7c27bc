import { getInitiatorColor, getSenderColor, getSenderInitials } from './getSenderColor';

it.each([
  ['Ann Lee', 'AL', '#3182bd'],
  ['ann', 'A', '#3182bd'],
  ['Ann  Lee', '', '#3182bd'],
  ['zoe Lee Smith', 'ZL', '#fd8d3c'],
  ['7 Eleven', '7E', '#00BFA5'],
  ['', '', '#00BFA5'],
])('knows "%s" by initials and colour', (name, initials, color) => {
  expect([getSenderInitials(name), getSenderColor(name)]).toEqual([initials, color]);
});

it.each([
  ['A', '#4D0F9A'],
  ['bq', '#2D8A8B'],
  ['D', '#6CDC7C'],
  ['0', '#00BDAB'],
  ['9x', '#6CDC7C'],
  ['#1', '#3777BC'],
  ['', '#3777BC'],
])('gives the initials "%s" a colour', (initials, color) => {
  expect(getInitiatorColor(initials)).toBe(color);
});
