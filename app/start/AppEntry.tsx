import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { Provider } from 'react-redux';

import { textDefaultProps } from '../components/text/textDefaultProps';
import { Constants } from '../core/config/Constants';
import { authorizationManager } from '../core/network/authorizationManager';
import { ports } from '../core/ports';
import { log } from '../core/utils/log';
import { screenReader } from '../platform/device/screenReader';
import { splashScreen } from '../platform/device/splashScreen';
import { fonts } from '../platform/views/fonts';
import { mapService } from '../platform/views/mapService';
import { SimulatedPhone } from '../platform/views/SimulatedPhone';
import { joinFeatures } from './joinFeatures';
import { NavigationWrapper } from './NavigationWrapper';

/** Runs once when the script starts, also when the phone wakes it for a message in the background. */
export const AppEntry = (): void => {
  // The toolkit's warnings would lie over the tab bar of a development build. They are in the log.
  LogBox.ignoreAllLogs();
  const store = joinFeatures();
  const Root = () => (
    <SimulatedPhone>
      <Provider store={store}>
        <NavigationWrapper />
      </Provider>
    </SimulatedPhone>
  );
  splashScreen.keep().catch(() => log('START-UP', 'the splash screen goes by itself'));
  // The slowest read of the phone, wanted by every start and by every message.
  void authorizationManager.restoreStorage();
  mapService.setAccessToken(Constants.MAPBOX_KEY);
  fonts.load();
  screenReader.follow();
  textDefaultProps();
  registerRootComponent(Root);
  ports.initPushNotification();
  ports.initBackgroundHandler();
};
