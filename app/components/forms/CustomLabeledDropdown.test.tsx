import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { render } from '../../../test/render';
import { joinFeatures } from '../../start/joinFeatures';
import { CustomLabeledDropdown } from './CustomLabeledDropdown';

interface Airport {
  name: string;
  code?: string;
}
const frankfurt: Airport = { name: 'Frankfurt', code: 'FRA' };
const orly: Airport = { name: 'Paris Orly', code: 'ORY' };
const heliport: Airport = { name: 'Heliport' };
const airports = [frankfurt, orly, heliport];

const calls: unknown[][] = [];
const note =
  (name: string) =>
  (...details: unknown[]) =>
    void calls.push([name, ...details]);

const field = (props: Partial<ComponentProps<typeof CustomLabeledDropdown<Airport>>> = {}) => (
  <CustomLabeledDropdown
    label="Airport"
    uniqueId="from"
    displayKey={['name', 'code']}
    dataSource={airports}
    onChangeText={note('search')}
    onCancel={note('cancel')}
    onSelectItem={note('select')}
    {...props}
  />
);
const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search...'), text);
const shown = () => screen.queryAllByText(/Frankfurt|Orly|Heliport/).map(({ props }) => props.children);

beforeAll(() => {
  jest.useFakeTimers();
  joinFeatures();
});
afterAll(() => jest.useRealTimers());
beforeEach(() => calls.splice(0));

test('a choice ends the search, closes, and then reports the entry', () => {
  render(field());
  fireEvent.press(screen.getByText('Airport'));
  search(' ÖRL ');
  expect(shown()).toEqual(['Paris Orly - ORY']);
  expect(screen.getByPlaceholderText('Search...').props.value).toBe(' ÖRL ');
  fireEvent.press(screen.getByText('Paris Orly - ORY'));
  expect(calls).toEqual([
    ['search', 'from', 'ÖRL'],
    ['search', 'from', ''],
    ['cancel', 'from'],
    ['select', 'from', orly],
  ]);
  expect(screen.queryByPlaceholderText('Search...')).toBeNull();
  fireEvent.press(screen.getByText('Airport'));
  expect(shown()).toHaveLength(3);
});

test('a search without a match says so; new entries of the caller are shown whole', () => {
  const { rerender } = render(field());
  fireEvent.press(screen.getByText('Airport'));
  search('FRA');
  expect(shown()).toEqual(['Frankfurt - FRA']);
  search('ORY');
  expect(screen.getByText('No results found')).toBeOnTheScreen();
  rerender(field({ dataSource: [...airports] }));
  expect(shown()).toEqual([]);
  rerender(field({ dataSource: [orly] }));
  expect(shown()).toEqual(['Paris Orly - ORY']);
});

test('a dynamic field hands the text to its search as it was typed', () => {
  const apiCall = (text: string) => () => note('api')(text);
  render(field({ isDynamic: true, apiCall }));
  fireEvent.press(screen.getByText('Airport'));
  search('fra ');
  expect(calls).toEqual([
    ['api', 'fra '],
    ['search', 'from', 'fra'],
  ]);
});

test.each(['answered', 'failed'] as const)(
  'what the service does not know is taken as typed: %s',
  (state) => {
    const remoteSearch = { state, shortest: 1, takesTyped: true, onRetry: () => undefined };
    render(field({ dataSource: [], remoteSearch }));
    fireEvent.press(screen.getByText('Airport'));
    search('Farm 7 ');
    expect(screen.queryAllByText('TRY AGAIN')).toHaveLength(state === 'failed' ? 1 : 0);
    fireEvent.press(screen.getByText(/Farm 7/));
    expect(calls.at(-1)).toEqual(['select', 'from', { name: 'Farm 7' }]);
  },
);

test.each<[string, Partial<ComponentProps<typeof CustomLabeledDropdown<Airport>>>]>([
  ['Frankfurt - FRA', { defaultValue: frankfurt }],
  ['Heliport ', { defaultValue: heliport }],
  ['Frankfurt', { defaultValue: frankfurt, multiLine: true }],
  ['FRA', { defaultValue: frankfurt, displayLabel: ['code'] }],
  ['+49', { defaultValue: '+49' }],
])('a read-only field shows "%s" and opens nothing', (text, props) => {
  render(field({ readonly: true, ...props }));
  expect(screen.getByText(text.trim()).props.children).toBe(text);
  fireEvent.press(screen.getByText('Airport'));
  expect(screen.queryByPlaceholderText('Search...')).toBeNull();
});
