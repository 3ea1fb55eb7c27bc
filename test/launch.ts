import type * as Inbox from '../app/alerts/shared/loadNewAlerts';
import type * as Config from '../app/core/config/AppConfig';
import type { BrandWord } from '../app/core/config/Constants';
import type * as Ports from '../app/core/ports';
import type * as Store from '../app/core/store/currentStore';
import type { Beginning } from '../app/shell/RootNavigator';
import type * as Join from '../app/start/joinFeatures';
import type * as Start from '../app/start/startUp';
import { leadToServices } from './startApp';

let running: Promise<void> | undefined;

/** Starts the application anew on the phone as it is, up to its first screen. */
export const launch = async (brand?: BrandWord) => {
  jest.resetModules();
  leadToServices();
  if (brand) jest.requireActual<typeof Config>('../app/core/config/AppConfig').AppConfig.Brand = brand;
  jest.requireActual<typeof Join>('../app/start/joinFeatures').joinFeatures();
  const { currentStore: store } = jest.requireActual<typeof Store>('../app/core/store/currentStore');
  const { ports } = jest.requireActual<typeof Ports>('../app/core/ports');
  ports.initPushNotification();
  ports.initBackgroundHandler();
  const { startUp } = jest.requireActual<typeof Start>('../app/start/startUp');
  const { screens } = await new Promise<Beginning>((draw) => {
    running = startUp(draw);
  });
  /** The first screen loads its content; the rest of the start follows. */
  const finish = async (): Promise<void> => {
    const { loadNewAlerts } = jest.requireActual<typeof Inbox>('../app/alerts/shared/loadNewAlerts');
    if (store.getState().loginReducer.isLoggedIn) await store.dispatch(loadNewAlerts());
    await running;
  };
  return { store, screens, names: screens.map(({ name }) => name), finish };
};

/** Until the last start has come to its end. */
export const untilStarted = async (): Promise<void> => running;
