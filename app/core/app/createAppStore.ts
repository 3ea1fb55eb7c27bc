import { configureStore, type Middleware } from '@reduxjs/toolkit';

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

export const createAppStore = () =>
  configureStore({
    reducer: rootReducer,
    // Route parameters and dialog buttons hold functions, so state is not checked for plain data.
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(areaMiddlewares()),
  });
