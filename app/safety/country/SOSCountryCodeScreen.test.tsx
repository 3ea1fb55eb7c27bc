import { render, screenNavigation } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { nameCountries } from '../../localization/countryNames';
import { localeStrings } from '../../localization/localeStrings';
import { builtInEmergencyNumbers } from '../numbers/builtInEmergencyNumbers.data';
import { enableVizeZiduvWarning } from '../state/sosReducer';
import { filteredSOSCountryCode, SOSCountryCodeScreen } from './SOSCountryCodeScreen';

it('leads back to the last seconds of a timer, also without a choice', async () => {
  const app = await startApp();
  app.dispatch(enableVizeZiduvWarning());
  const { unmount } = render(<SOSCountryCodeScreen navigation={screenNavigation} />);
  unmount();
  expect(app.getState().sosReducer).toMatchObject({
    isVizeZiduvModalVisible: true,
    isSOSModalVisible: false,
  });
});

it.each([
  ['en_US', 'us', 'US'],
  ['de', 'US', 'US'],
  ['en_US', 'uk', 'GB'],
] as const)('offers first what is called so in short: in %s "%s"', async (locale, typed, code) => {
  await localeStrings.setLocale(locale);
  expect(filteredSOSCountryCode(nameCountries(builtInEmergencyNumbers), typed)[0]?.code).toBe(code);
});
