import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { thunk } from 'redux-thunk';

import { alertsFeature } from '../alerts/feature';
import { authFeature } from '../auth/feature';
import { checkinFeature } from '../checkin/feature';
import { Offline } from '../components/screen/Offline';
import type { Feature } from '../core/Feature';
import type { ScreenTable } from '../core/navigation/ScreenEntry';
import { screenRegistry } from '../core/navigation/screenRegistry';
import { fillPorts } from '../core/ports';
import { currentStore } from '../core/store/currentStore';
import type { AppDispatch } from '../core/store/types';
import { dashboardFeature } from '../dashboard/feature';
import { riskIntelligenceFeature } from '../risk-intelligence/feature';
import { safetyFeature } from '../safety/feature';
import { settingsFeature } from '../settings/feature';
import { travelFeature } from '../travel/feature';
import { overlayRegistry } from './Overlays';
import { rootReducer } from './rootReducer';

/** Screens that belong to no area. */
const coreScreens: ScreenTable = {
  // Without a network nothing could be fetched for it.
  Offline: { component: Offline },
  ViewView: { load: () => import('../components/fileViewer/ViewFile').then(({ ViewFile }) => ViewFile) },
  LanguageCode: {
    load: () => import('../localization/LanguageCodeScreen').then((module) => module.LanguageCodeScreen),
  },
};

const features: readonly Feature<object>[] = [
  authFeature,
  alertsFeature,
  dashboardFeature,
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

/** Finds state that something changed in place; the shipped application doesn't carry the check. */
const developmentChecks = (): Middleware[] =>
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  __DEV__ ? [require('@reduxjs/toolkit').createImmutableStateInvariantMiddleware()] : [];

/**
 * The store, put together by hand: the toolkit's own way brings a second library for changing state, a tenth of
 * the code that a start loads, and no reducer here uses it.
 */
const createAppStore = () => {
  const middlewares = [...developmentChecks(), ...areaMiddlewares()];
  return createStore(
    rootReducer,
    applyMiddleware<{ dispatch: AppDispatch }>(thunk as Middleware, ...middlewares),
  );
};

/** Creates the store and joins the areas to the core. Runs once, before anything else of the application. */
export const joinFeatures = () => {
  const store = createAppStore();
  currentStore.fill(store);
  screenRegistry.fill(coreScreens);
  overlayRegistry.fill(features.flatMap(({ overlays = [] }) => overlays));
  features.forEach(({ screens = {}, ports = {} }) => {
    screenRegistry.fill(screens);
    fillPorts(ports);
  });
  return store;
};
