import { combineReducers, configureStore } from '@reduxjs/toolkit';
import axios from 'axios';

import { startServices } from '../../services/startServices';
import { modalReducer } from '../components/dialogs/modalReducer';
import { Environment } from '../core/config/Environment';
import { setEnvironmentAddress } from '../core/config/setEnvironmentUrls';
import { authorizationManager } from '../core/network/authorizationManager';
import { fillPorts } from '../core/ports';
import { settingsReducer } from '../core/settings/settingsReducer';
import { appReducer } from '../core/store/appReducer';
import { currentStore } from '../core/store/currentStore';
import { permissionsReducer } from '../core/store/permissionsReducer';
import { buildSettings } from '../platform/buildSettings';
import { keyValueStorage } from '../platform/keyValueStorage';
import { secureStorage } from '../platform/secureStorage';
import { authFeature } from './feature';
import { globalSessionTimer } from './session/createTimer';

interface Reply {
  method: string;
  path: string;
  status?: number;
  body?: unknown;
  drop?: boolean;
  times?: number;
}

const createStore = () =>
  configureStore({
    reducer: combineReducers({
      ...authFeature.reducers,
      appReducer,
      modalReducer,
      permissionsReducer,
      settingsReducer,
    }),
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });

/** For tests: the sign-in on a store of its own, against the local back end. */
export const startAuthBench = async () => {
  const services = await startServices({ port: 0 });
  const origin = `http://127.0.0.1:${services.port}`;
  // The addresses of the build name a fixed port; each test file has services on a port of its own.
  axios.interceptors.request.use((request) => {
    request.url = request.url?.replace(String(buildSettings.origin), origin);
    return request;
  });
  const cleared: string[] = [];
  const clear = (name: string) => async () => void cleared.push(name);
  fillPorts({
    ...authFeature.ports,
    setBadgeCount: () => undefined,
    clearGeofences: clear('geofences'),
    clearTray: clear('tray'),
  });
  return {
    /** What of a person's alerts was taken off the phone. */
    cleared,
    stop: async () => {
      globalSessionTimer.cancel();
      await services.close();
    },
    /** A new start of the application, with nothing stored. */
    restart: async () => {
      await axios.post(`${origin}/control/reset`, {});
      await authorizationManager.clearAll();
      await Promise.all(
        ['account_list', 'USER_DETAILS', 'IS_LOGGED_IN', 'LOGIN_TYPE', 'current_environment'].flatMap(
          (key) => [keyValueStorage.remove(key), secureStorage.remove(key)],
        ),
      );
      await setEnvironmentAddress(Environment.Prod);
      const store = createStore();
      currentStore.fill(store as unknown as Parameters<typeof currentStore.fill>[0]);
    },
    reply: (reply: Reply) => axios.post(`${origin}/control/reply`, reply),
    /** "GET /api/profile" and so on, oldest first. */
    requests: async (): Promise<string[]> => {
      const { data } = await axios.get<{ method: string; environment: string; path: string }[]>(
        `${origin}/control/requests`,
      );
      return data.map(({ method, environment, path }) => `${method} ${environment} ${path}`);
    },
  };
};
