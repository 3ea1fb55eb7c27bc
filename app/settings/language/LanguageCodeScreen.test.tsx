import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { testProperties } from '../../components/styles/testProperties';
import { session } from '../../core/session/session';
import { localeStrings } from '../../localization/localeStrings';
import { LanguageCodeScreen } from './LanguageCodeScreen';

const element = (id: string) => screen.getByTestId(testProperties(id).testID ?? '');
const rows = () => screen.queryAllByTestId(/btnLanguage..$/).map((row) => row.props.testID.slice(-2));

const open = async (who: 'recipient' | 'sender' = 'recipient') => {
  const app = await startApp();
  await session.change(({ account }) =>
    who === 'sender' ? { who, account, side: 'console', consoleSince: Date.now() } : { who, account },
  );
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
  ['recipient', 'Dashboard'],
  ['sender', 'SenderDashboardWeb'],
] as const)('changes the language only with SAVE, and takes a %s to %s', async (who, opened) => {
  const { screens } = await open(who);
  fireEvent.press(element('btnLanguageDE'));
  expect(localeStrings.getLanguage()).not.toBe('de');
  fireEvent.press(element('btnLanguageDoneButton'));
  await waitFor(() => expect(screens).toMatchObject([{ screen: opened }]));
  expect(localeStrings.getLanguage()).toBe('de');
  await localeStrings.setLocale('en_US');
});
