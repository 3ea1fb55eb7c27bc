import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { setUserType } from '../../auth/shared/loginReducer';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { LanguageCodeScreen } from './LanguageCodeScreen';

const element = (id: string) => screen.getByTestId(testProperties(id).testID ?? '');
const rows = () => screen.queryAllByTestId(/btnLanguage..$/).map((row) => row.props.testID.slice(-2));

const open = async (userType = 'RECIPIENT') => {
  const app = await startApp();
  app.dispatch(setUserType(userType, userType));
  render(<LanguageCodeScreen navigation={screenNavigation} />);
  return app;
};

it.each([
  ['ca', ['FR', 'CA']],
  ['us', ['US']],
  ['ar', ['HU']],
  ['zz', []],
])('finds for "%s" the rows %s', async (query, codes) => {
  await open();
  fireEvent.changeText(element('inpLanguageSelectSearch'), query);
  expect(rows()).toEqual(codes);
});

it.each([
  ['RECIPIENT', 'Dashboard'],
  ['INITIATOR', 'SenderDashboardWeb'],
])('changes the language only with SAVE, and takes a %s to %s', async (userType, opened) => {
  const { screens } = await open(userType);
  fireEvent.press(element('btnLanguageDE'));
  expect(localeStrings.getLanguage()).not.toBe('de');
  fireEvent.press(element('btnLanguageDoneButton'));
  await waitFor(() => expect(screens).toMatchObject([{ screen: opened }]));
  expect(localeStrings.getLanguage()).toBe('de');
  await localeStrings.setLocale('en_US');
});
