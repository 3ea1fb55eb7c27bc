import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { connectionManager } from '../network/connectionManager';
import { navigation } from './navigation';
import { screenNames } from './screenNames';

it('leads without a network only to what lies on the phone, and always back', async () => {
  const app = await startApp();
  connectionManager.subscribe();
  phone.setNetwork(false);
  navigation.navigate(screenNames.LanguageCode);
  navigation.goBack();
  navigation.navigate(screenNames.AlertFollowUpCountryCode);
  navigation.navigate(screenNames.EnterVerificationCode);
  const shown = app.screens.map(({ screen }) => screen);
  expect(shown).toEqual(['Offline', 'back', 'AlertFollowUpCountryCode', 'EnterVerificationCode']);
  connectionManager.isNetworkConnected = true;
});
