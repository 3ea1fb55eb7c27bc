import { combineReducers, configureStore } from '@reduxjs/toolkit';

import { settingsReducer } from '../settings/settingsReducer';
import { appReducer } from './appReducer';
import { currentStore } from './currentStore';
import { featuresReducer } from './featuresReducer';
import { geoLocationReducer } from './geoLocationReducer';
import { networkReducer } from './networkReducer';
import { permissionsReducer } from './permissionsReducer';
import type { AppDispatch, RootState } from './types';

const slices = {
  appReducer,
  featuresReducer,
  geoLocationReducer,
  networkReducer,
  permissionsReducer,
  settingsReducer,
};

type Given = { [Name in keyof RootState]?: Partial<RootState[Name]> };
type CoreState = { [Name in keyof typeof slices]: ReturnType<(typeof slices)[Name]> };

/** For tests: a store with the core's own slices; those of the areas hold what is given and stay as they are. */
export const fillTestStore = (areas: Given = {}) => {
  const fixed = Object.entries(areas).map(([name, state]) => [name, () => state]);
  const store = configureStore({
    reducer: combineReducers({ ...Object.fromEntries(fixed), ...slices }),
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  const filled = store as unknown as Parameters<typeof currentStore.fill>[0];
  currentStore.fill(filled);
  return { dispatch: filled.dispatch as AppDispatch, getState: () => store.getState() as CoreState };
};
