import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { setLanguageForTimeFunctions } from '../../localization/setLanguageForTimeFunctions';
import { joinFeatures } from '../../start/joinFeatures';
import { testProperties } from '../styles/testProperties';
import { CustomLabeledDatePicker } from './CustomLabeledDatePicker';
import { CustomLabeledDropdown } from './CustomLabeledDropdown';

const airports = [
  { name: 'Frankfurt', code: 'FRA' },
  { name: 'Paris Orly', code: 'ORY' },
];

const form: Record<string, unknown> = {};
const events: unknown[][] = [];

/** Holds every value itself, as the forms of the application do. */
const Form = () => {
  const [values, setValues] = useState<{ day?: number; airport?: (typeof airports)[number] }>({});
  const store = <Value,>(field: string, value: Value) => {
    Object.assign(form, { [field]: value });
    events.push([field, value]);
    setValues((others) => ({ ...others, [field]: value }));
  };
  return (
    <>
      <CustomLabeledDatePicker
        label="Departure"
        uniqueId="day"
        defaultValue={values.day}
        onSelectDate={store}
      />
      <CustomLabeledDropdown
        label="Airport"
        uniqueId="airport"
        displayKey={['name', 'code']}
        dataSource={airports}
        defaultValue={values.airport}
        onChangeText={(_field, text) => events.push(['search', text])}
        onCancel={() => events.push(['cancel'])}
        onSelectItem={store}
      />
    </>
  );
};

const byId = (id: string) => screen.getByTestId(testProperties(id).testID ?? '');
const press = (text: string) => fireEvent.press(screen.getByText(text));

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 11, 22, 14, 30) }));
afterAll(() => jest.useRealTimers());

test('a German form on an American phone keeps a day and an entry of a list', async () => {
  phone.locale = 'en_US';
  await setLanguageForTimeFunctions('de');
  joinFeatures();
  render(<Form />);
  fireEvent.press(byId('TouchableOpacityDatePicker'));
  fireEvent.press(screen.getByLabelText('24. Dezember 2026'));
  expect(byId('inpPickDate').props.value).toBe('24.12.2026');
  press('SELECT');
  expect(form.day).toBe(new Date(2026, 11, 24).getTime());
  expect(screen.getByText('24.12.2026')).toBeOnTheScreen();

  fireEvent.press(byId('TouchableOpacityDatePicker'));
  press('CLEAR');
  press('SELECT');
  expect(screen.getByText('24.12.2026')).toBeOnTheScreen();

  events.splice(0);
  press('Airport');
  fireEvent.changeText(screen.getByPlaceholderText('Search...'), 'ORL');
  press('Paris Orly - ORY');
  expect(events).toEqual([['search', 'ORL'], ['search', ''], ['cancel'], ['airport', airports[1]]]);
  expect(screen.getByText('Paris Orly - ORY')).toBeOnTheScreen();
});
