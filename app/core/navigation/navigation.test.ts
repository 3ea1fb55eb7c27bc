import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { connectionManager } from '../network/connectionManager';
import { navigation } from './navigation';
import { screenNames } from './screenNames';

it('leads on only with a network, and always back', async () => {
  const app = await startApp();
  connectionManager.subscribe();
  phone.setNetwork(false);
  navigation.navigate(screenNames.LanguageCode);
  navigation.goBack();
  expect(app.screens.map(({ screen }) => screen)).toEqual(['Offline', 'back']);
  connectionManager.unSubscribe();
  connectionManager.isNetworkConnected = true;
});
