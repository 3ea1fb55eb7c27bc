import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { thunk } from 'redux-thunk';

import { alertScreens, alertsFeature } from '../alerts/feature';
import { authFeature, authScreens } from '../auth/feature';
import { checkinFeature, checkinScreens } from '../checkin/feature';
import { showNotSent } from '../components/dialogs/showNotSent';
import { Offline } from '../components/screen/Offline';
import { tellLinkFailed } from '../components/toast/openLink';
import type { Feature } from '../core/Feature';
import { keptFacts } from '../core/known/keptFacts';
import { phoneFacts } from '../core/lifecycle/phoneFacts';
import type { ScreenEntry } from '../core/navigation/ScreenEntry';
import type { OpenedScreen } from '../core/navigation/screenNames';
import { screenRegistry } from '../core/navigation/screenRegistry';
import { fillPorts } from '../core/ports';
import { sentKinds } from '../core/sent/sent';
import { currentStore } from '../core/store/currentStore';
import type { AppDispatch, AppThunk } from '../core/store/types';
import { dashboardFeature, dashboardScreens } from '../dashboard/feature';
import { mapFeature, mapScreens } from '../map/feature';
import { riskIntelligenceFeature } from '../risk-intelligence/feature';
import { safetyFeature, safetyScreens } from '../safety/feature';
import { notifyFates } from '../safety/shared/notifyFates';
import { settingsFeature, settingsScreens } from '../settings/feature';
import { travelFeature, travelScreens } from '../travel/feature';
import { runBackgroundWork } from './backgroundWork';
import { overlayRegistry } from './Overlays';
import { readPhone } from './readPhone';
import { rootReducer } from './rootReducer';

/** All screens. One that an area forgets to hand over fails the type check here. */
const screens: Readonly<Record<OpenedScreen, ScreenEntry>> = {
  ...authScreens,
  ...alertScreens,
  ...dashboardScreens,
  ...mapScreens,
  ...safetyScreens,
  ...checkinScreens,
  ...travelScreens,
  ...settingsScreens,
  // Without a network nothing could be fetched for it.
  Offline: { side: 'above', component: Offline },
  ViewView: {
    side: 'both',
    load: () => import('../components/fileViewer/ViewFile').then((m) => m.ViewFile),
  },
};

const features: readonly Feature<object>[] = [
  authFeature,
  alertsFeature,
  dashboardFeature,
  mapFeature,
  safetyFeature,
  checkinFeature,
  riskIntelligenceFeature,
  travelFeature,
  settingsFeature,
];

/** An action passes the areas' middlewares in this order, behind the asynchronous actions. */
const order = ['riskIntelligenceMiddleware', 'eventFeedMiddleware', 'riskLineMiddleware'] as const;

const areaMiddlewares = (): Middleware[] => {
  const all = Object.assign({}, ...features.map(({ middlewares }) => middlewares)) as Record<
    string,
    Middleware
  >;
  return order.flatMap((name) => all[name] ?? []);
};

const freeze = (value: unknown): void => {
  if (typeof value !== 'object' || !value || Object.isFrozen(value) || ArrayBuffer.isView(value)) return;
  Object.freeze(value);
  Object.values(value).forEach(freeze);
};

/** Whatever changes state in place fails where it does so; the shipped application doesn't carry the check. */
const freezeState: Middleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    freeze(getState());
    return result;
  };

/**
 * The store, put together by hand: the toolkit's own way brings a second library for changing state, and no reducer here
 * uses it.
 */
const createAppStore = () => {
  const middlewares = [...(__DEV__ ? [freezeState] : []), ...areaMiddlewares()];
  return createStore(
    rootReducer,
    applyMiddleware<{ dispatch: AppDispatch }>(thunk as Middleware, ...middlewares),
  );
};

/** Creates the store and joins the areas to the core. Runs once, before anything else of the application. */
export const joinFeatures = () => {
  const store = createAppStore();
  currentStore.fill(store);
  screenRegistry.fill(screens);
  overlayRegistry.fill(features.flatMap(({ overlays = [] }) => overlays));
  features.forEach(({ ports = {} }) => fillPorts(ports));
  sentKinds.fill(Object.assign({}, ...features.map(({ sent }) => sent)));
  keptFacts.fill(Object.assign({}, ...features.map(({ kept }) => kept)));
  phoneFacts.fill(readPhone);
  const tellFates = (): AppThunk => (dispatch) => {
    dispatch(showNotSent());
    dispatch(notifyFates());
  };
  fillPorts({ runBackgroundWork, tellLinkFailed, tellFates });
  return store;
};
