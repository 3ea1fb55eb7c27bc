import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';
import { thunk } from 'redux-thunk';

import type { AppDispatch } from '../store/types';
import { features } from './features';
import { rootReducer } from './rootReducer';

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
export const createAppStore = () => {
  const middlewares = [...developmentChecks(), ...areaMiddlewares()];
  return createStore(
    rootReducer,
    applyMiddleware<{ dispatch: AppDispatch }>(thunk as Middleware, ...middlewares),
  );
};
