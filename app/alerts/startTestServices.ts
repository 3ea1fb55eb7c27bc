import { configureStore } from '@reduxjs/toolkit';

import { startServices } from '../../services/startServices';
import { createTestClient } from '../../services/testClient';
import { modalReducer } from '../components/dialogs/modalReducer';
import { globalBaseUrls } from '../core/config/HostUrl';
import { StorageKeys } from '../core/config/StorageKeys';
import { authorizationManager } from '../core/network/authorizationManager';
import { settingsReducer } from '../core/settings/settingsReducer';
import { currentStore } from '../core/store/currentStore';
import { featuresReducer } from '../core/store/featuresReducer';
import { networkReducer } from '../core/store/networkReducer';
import { permissionsReducer } from '../core/store/permissionsReducer';
import type { AppDispatch } from '../core/store/types';
import { replyReducer } from './reply/replyReducer';
import { alertDetailReducer } from './shared/alertDetailReducer';
import { alertListReducer } from './shared/alertListReducer';
import { notificationReducer } from './state/notificationReducer';
import { pushReducer } from './state/pushReducer';

interface Request {
  method: string;
  path: string;
  body: unknown;
  headers: Record<string, string>;
}

const slices = {
  alertDetailReducer,
  alertListReducer,
  notificationReducer,
  pushReducer,
  featuresReducer,
  modalReducer,
  networkReducer,
  permissionsReducer,
  replyReducer,
  settingsReducer,
};

/** For tests: a store with the slices that receiving an alert needs. */
export const fillAlertStore = () => {
  const store = configureStore({
    reducer: slices,
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  currentStore.fill(store as unknown as Parameters<typeof currentStore.fill>[0]);
  return { dispatch: store.dispatch as AppDispatch, getState: store.getState };
};

/** For tests: the local back end, with Ann signed in by a code. */
export const startTestServices = async () => {
  const { port, close } = await startServices({ port: 0 });
  const { http, signIn } = createTestClient(port);
  const base = `http://127.0.0.1:${port}/services/Prod`;
  const order = async (path: string, body: object): Promise<void> =>
    void (await http.post(`/control/${path}`, body));
  globalBaseUrls.currentEnvironment = `${base}/qarn`;
  globalBaseUrls.currentAnalyticStoreEnvironment = `${base}/analytics`;
  globalBaseUrls.currentVaultelEnvironment = `${base}/vaultel`;
  return {
    close,
    reply: (reply: object) => order('reply', reply),
    /** The data and the record of requests as at the start. */
    reset: async (): Promise<string> => {
      await order('reset', {});
      const [ann] = await signIn({ address: 'ann@acme.test', devicetoken: 'anns-phone' });
      await authorizationManager.setToken(StorageKeys.ACCESS_TOKEN, ann?.access_token ?? '');
      return ann?.access_token ?? '';
    },
    /** What the application has asked since its sign-in. */
    requests: async (): Promise<Request[]> => {
      const { data } = await http.get<Request[]>('/control/requests');
      return data.filter(({ path }) => path.startsWith('/api/') && !path.includes('verificationcode'));
    },
  };
};
