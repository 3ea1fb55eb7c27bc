/*
 * Checks two things that `Text` adds to the platform's text: capitals by the chosen language, and
 * the live region of alerts.
 */
import { render, screen } from '@testing-library/react-native';

import { localeStrings } from '../../localization/localeStrings';
import { Text } from './Text';

afterEach(() => localeStrings.setLocale('en_US'));

it('writes the words on a button as the chosen language does, whatever the phone speaks', async () => {
  await localeStrings.setLocale('tr_TR');
  render(<Text kind="button">iptal</Text>);
  // Turkish gives i a dotted capital; plain upper-casing would write IPTAL.
  expect(screen.getByText('İPTAL')).toBeOnTheScreen();
});

it('has what went wrong read aloud as it comes', () => {
  render(<Text role="alert">Wrong code</Text>);
  expect(screen.getByText('Wrong code')).toHaveProp('accessibilityLiveRegion', 'polite');
});
