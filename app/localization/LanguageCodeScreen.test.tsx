import { configureStore } from '@reduxjs/toolkit';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { testProperties } from '../components/styles/testProperties';
import { AppConfig } from '../core/config/AppConfig';
import { navigation } from '../core/navigation/navigation';
import type { ScreenNavigation } from '../core/navigation/ScreenEntry';
import { fillPorts } from '../core/ports';
import { languageCodeReducer } from './languageCodeReducer';
import { LanguageCodeScreen } from './LanguageCodeScreen';
import { localeStrings } from './localeStrings';

const element = (id: string) => screen.getByTestId(testProperties(id).testID ?? '');
const rows = () => screen.queryAllByTestId(/btnLanguage..$/).map((row) => row.props.testID.slice(-2));
const reset = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);
const openTab = jest.spyOn(navigation, 'navigateWebTab').mockImplementation(() => undefined);

const open = (userType: string) => {
  const loginReducer = () => ({ userType });
  const store = configureStore({ reducer: { languageCodeReducer, loginReducer } });
  render(
    <Provider store={store}>
      <LanguageCodeScreen navigation={navigation as ScreenNavigation} />
    </Provider>,
  );
};

beforeEach(() => {
  AppConfig.Brand = 'halvern';
  fillPorts({ checkForExpireSession: () => Promise.resolve(), saveSessionInfo: () => Promise.resolve() });
});

it.each([
  ['ca', ['FR', 'CA']],
  ['us', ['US']],
  ['ar', ['HU']],
  ['zz', []],
])('finds for "%s" the rows %s', (query, codes) => {
  open('RECIPIENT');
  fireEvent.changeText(element('inpLanguageSelectSearch'), query);
  expect(rows()).toEqual(codes);
});

it.each([
  ['RECIPIENT', reset, ['Dashboard']],
  ['INITIATOR', openTab, ['/', true]],
])(
  'changes the language only with SAVE, and takes a %s to the dashboard',
  async (userType, opened, where) => {
    open(userType);
    fireEvent.press(element('btnLanguageDE'));
    expect(localeStrings.getLanguage()).not.toBe('de');
    fireEvent.press(element('btnLanguageDoneButton'));
    await waitFor(() => expect(opened).toHaveBeenCalledWith(...where));
    expect(localeStrings.getLanguage()).toBe('de');
    await localeStrings.setLocale('en_US');
  },
);
