import { combineReducers, configureStore } from '@reduxjs/toolkit';

import { loginReducer } from '../auth/shared/loginReducer';
import { modalReducer } from '../components/dialogs/modalReducer';
import { showModal } from '../components/dialogs/showModal';
import { currentStore } from '../core/store/currentStore';
import { featuresReducer, toggleUpdateAppOption } from '../core/store/featuresReducer';
import type { StoreVersion } from '../platform/applicationInfo.types';
import { setAppStoreVersions } from './setAppStoreVersions';

const mockPhone = { offer: undefined as StoreVersion | undefined, opened: [] as string[] };

jest.mock('../platform/applicationInfo', () => ({
  applicationInfo: {
    os: 'android',
    bundleId: 'com.halvern.alerting',
    version: '5.1.0',
    storeVersion: (identifier: string) =>
      mockPhone.offer && identifier === 'com.halvern.alerting'
        ? Promise.resolve(mockPhone.offer)
        : Promise.reject(new Error('no network')),
  },
}));
jest.mock('../platform/links', () => ({
  links: { open: (url: string) => Promise.resolve(void mockPhone.opened.push(url)) },
}));

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

/** Checks with another dialog on screen; answers the dialog afterwards and the flags of the login slice. */
const check = async (offer?: StoreVersion, isOffered = true) => {
  mockPhone.offer = offer;
  const store = configureStore({
    reducer: combineReducers({ featuresReducer, loginReducer, modalReducer }),
    middleware: (defaults) => defaults({ serializableCheck: false }),
  });
  currentStore.fill(store as unknown as Parameters<typeof currentStore.fill>[0]);
  currentStore.dispatch(showModal({ title: 'Session' }));
  currentStore.dispatch(toggleUpdateAppOption(isOffered));
  await setAppStoreVersions();
  const read = () => {
    const { isUpdateAvailable, isForceUpdate } = store.getState().loginReducer;
    return [Boolean(isUpdateAvailable), Boolean(isForceUpdate)];
  };
  return { read, dialog: () => store.getState().modalReducer.uiModalConfig };
};

it('offers a newer version; the person may dismiss it', async () => {
  const { read, dialog } = await check({ version: '5.2.0', currentVersionReleaseDate: daysAgo(3) });
  expect(read()).toEqual([true, false]);
  expect(dialog().title).toBe('Update Available');
  const [open, dismiss] = dialog().listButtons ?? [];
  open?.onPressButton?.();
  expect(mockPhone.opened).toEqual(['market://details?id=com.halvern.alerting']);
  expect(dialog().title).toBe('Update Available');
  dismiss?.onPressButton?.();
  expect(dialog().title).toBeUndefined();
  expect(read()).toEqual([false, false]);
});

it('leaves no way past a version that is out for a month', async () => {
  const { read, dialog } = await check({ version: '5.2.0', currentVersionReleaseDate: daysAgo(31) });
  expect(read()).toEqual([true, true]);
  expect(dialog().listButtons?.map(({ text }) => text)).toEqual(['Open App Store']);
});

it.each([
  ['without a newer version', { version: '5.1.0' }, true, [false, false]],
  ['without an answer', undefined, true, [false, false]],
  ['with the offer switched off', { version: '5.2.0' }, false, [true, false]],
])('leaves the dialog on screen alone %s', async (_case, offer, isOffered, flags) => {
  const { read, dialog } = await check(offer, isOffered);
  expect(read()).toEqual(flags);
  expect(dialog().title).toBe('Session');
});
