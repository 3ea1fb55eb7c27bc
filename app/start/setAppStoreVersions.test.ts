import { waitFor } from '@testing-library/react-native';

import { phone } from '../../test/phone';
import { startApp } from '../../test/startApp';
import { hideUIModal } from '../components/dialogs/modalReducer';
import { showModal } from '../components/dialogs/showModal';
import { setSent } from '../core/sent/sentReducer';
import { logoutSuccess } from '../core/session/sessionReducer';
import { currentStore } from '../core/store/currentStore';
import { developerToggles } from '../core/store/featuresReducer';
import { links } from '../platform/device/links';
import { isStoreVersionNewer, setAppStoreVersions } from './setAppStoreVersions';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000);

/** Checks with another dialog on screen, which is read first; returns how to read the one after it. */
const check = async (offer: typeof phone.store, isOffered = true) => {
  const { dispatch, getState } = await startApp();
  phone.store = offer;
  dispatch(showModal({ id: 'session', title: 'Session' }));
  dispatch(developerToggles.toggleUpdateAppOption(isOffered));
  await setAppStoreVersions();
  expect(getState().modalReducer.uiModalConfig.title).toBe('Session');
  dispatch(hideUIModal());
  return () => getState().modalReducer.uiModalConfig;
};

it('offers a newer version; the person may dismiss it', async () => {
  const dialog = await check({ version: '5.2.0', released: daysAgo(3) });
  expect(dialog().title).toBe('Update Available');
  const [open, dismiss] = dialog().listButtons ?? [];
  open?.onPressButton?.();
  expect(phone.events).toEqual([{ kind: 'store', detail: 'market://details?id=com.halvern.alerting' }]);
  expect(dialog().title).toBe('Update Available');
  dismiss?.onPressButton?.();
  expect(dialog().title).toBeUndefined();
});

it('leaves no way past a version that is out for a month', async () => {
  const dialog = await check({ version: '5.2.0', released: daysAgo(31) });
  const [, callForHelp] = dialog().listButtons ?? [];
  expect(dialog().listButtons?.map(({ text }) => text)).toEqual(['Open App Store', 'Emergency SOS']);
  expect(callForHelp?.isOffered?.(currentStore.getState())).toBe(true);
  const formerCall = 1;
  const { accountId } = currentStore.getState().sentReducer;
  const facts = {
    id: '1',
    accountId,
    triedSince: formerCall,
    lastsMs: 1,
    tries: 0,
    subject: 'sos',
    what: 'SOS',
  };
  const sent = { ...facts, kind: 'sos', fate: 'taken', sentAt: formerCall, content: {} } as const;
  currentStore.dispatch(setSent([sent]));
  callForHelp?.onPressButton?.();
  const readSOS = () => currentStore.getState().sosReducer;
  await waitFor(() => expect(readSOS().isSOSModalVisible).toBe(true));
  // A new call: what was sent before has no "SOS Alert Sent" in its way.
  expect(readSOS().formerCalls).toEqual([formerCall]);
  expect(dialog().title).toBe('Update Available');
  currentStore.dispatch(logoutSuccess(false, null));
  expect(callForHelp?.isOffered?.(currentStore.getState())).toBe(false);
});

it('lets people past a version that their phone has no store for', async () => {
  const dialog = await check({ version: '5.2.0', released: daysAgo(31) });
  jest.spyOn(links, 'open').mockRejectedValueOnce(new Error('Nothing opens this'));
  dialog().listButtons?.[0]?.onPressButton?.();
  await waitFor(() => expect(dialog().title).toBeUndefined());
});

it.each([
  ['without a newer version', { version: '5.1.1' }, true],
  ['without an answer', {}, true],
  ['with the offer switched off', { version: '5.2.0' }, false],
])('raises no dialog %s', async (_case, offer, isOffered) => {
  const dialog = await check(offer, isOffered);
  expect(dialog()).toEqual({});
});

it.each([
  ['5.10', '5.9', false],
  ['5.9', '5.10', true],
  ['5.1', '5.1.1', false],
  ['5.1.0', '5.1', false],
  ['5.1', '6.0', true],
  ['5.2.1', '4.9.9', false],
  ['5.x.1', '5.1.2', true],
  ['5.1', '', false],
  [undefined, '5.1', false],
])('running %s, offered %s: %s', (running, offered, isNewer) => {
  expect(isStoreVersionNewer(running, offered)).toBe(isNewer);
});
