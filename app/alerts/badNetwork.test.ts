import { StorageKeys } from '../core/config/StorageKeys';
import { navigation } from '../core/navigation/navigation';
import { authorizationManager } from '../core/network/authorizationManager';
import { fillPorts } from '../core/ports';
import { keyValueStorage } from '../platform/keyValueStorage';
import { NotificationApiService } from './api/NotificationApiService';
import { openAttachment } from './attachments/openAttachment';
import { loadAlertDetail, readAlert } from './detail/showAlert';
import { deleteAlerts } from './list/DeleteAlertsSheet';
import { bringIntoInbox } from './push/announceAlert';
import { geofenceStore } from './push/geofenceStore';
import { sendResponse } from './reply/sendResponse';
import { loadAlertDetailSuccess } from './shared/alertDetailReducer';
import { loadRecentAlerts } from './shared/alertListReducer';
import { refreshAlerts } from './shared/loadNewAlerts';
import { tellPushToken } from './shared/PushService';
import { fillAlertStore, startTestServices } from './startTestServices';

const mockTray = new Set<string>();
jest.mock('../platform/localNotifications', () => ({
  localNotifications: {
    delivered: () =>
      Promise.resolve([...mockTray].map((id) => ({ handle: id, userInfo: { notificationId: id } }))),
    removeDelivered: (handles: string[]) => Promise.resolve(handles.forEach((id) => mockTray.delete(id))),
  },
}));
/** The waits between repeated reports. */
jest.mock('../core/utils/withTimeout', () => ({
  ...jest.requireActual<object>('../core/utils/withTimeout'),
  sleep: () => Promise.resolve(),
}));

let services: Awaited<ReturnType<typeof startTestServices>>;
let store: ReturnType<typeof fillAlertStore>;
const open = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);

const organisation = { id: 'A7', sentOn: '2026-12-20T12:00:00', isNorvaneAlert: true };
const community = { id: 'e1', sentOn: '2026-12-20T11:00:00', isPushService: true };

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  services = await startTestServices();
  fillPorts({
    logout: () => () => authorizationManager.clearAll(),
    setSessionExpiration: () => undefined,
    checkForExpireSession: () => Promise.resolve(),
    isValidToken: () => Promise.resolve(true),
  });
});
afterAll(() => services.close());
beforeEach(async () => {
  store = fillAlertStore();
  await services.reset();
  await authorizationManager.setToken(StorageKeys.JWT, 'identity');
  await authorizationManager.setToken(StorageKeys.DEVICE_TOKEN, 'anns-phone');
  store.dispatch(loadRecentAlerts([organisation, community]));
  open.mockClear();
  mockTray.add('A7');
});

const rows = () => store.getState().alertListReducer.filteredAlerts?.map(({ id }) => id);
const isLoading = () => store.getState().alertListReducer.isRefreshing;
const detail = () => store.getState().alertDetailReducer;
let isReported: unknown;

interface Step {
  request: [method: string, path: string];
  /** The answer in the end, where the local service would give another one. */
  body?: unknown;
  run: () => Promise<unknown>;
  /** What a person sees, or what the phone still has to do. */
  see: () => unknown;
  failed: unknown;
  done: unknown;
  /** After these the phone tries again by itself. */
  repeats?: readonly string[];
}

const failures = {
  'no reply': { drop: true },
  'a 401': { status: 401 },
  'a 420': { status: 420 },
  'a 500': { status: 500 },
  'the page of somebody else': { body: '<html>Welcome to our Wi-Fi</html>' },
};

const steps: Record<string, Step> = {
  'the list of the organisation': {
    request: ['GET', '/notifications/visible'],
    body: [{ ...organisation, id: 'A8' }],
    run: () => store.dispatch(refreshAlerts()),
    see: () => [rows(), isLoading()],
    failed: [['A7', 'e1'], false],
    done: [['A8', 'e1'], false],
  },
  'the list of the community': {
    request: ['GET', '/receivedAlerts'],
    body: [{ ...community, id: 'e2' }],
    run: async () => {
      await services.reply({ method: 'GET', path: '/notifications/visible', body: [organisation] });
      await store.dispatch(refreshAlerts());
    },
    see: () => [rows(), isLoading()],
    failed: [['A7', 'e1'], false],
    done: [['A7', 'e2'], false],
  },
  'an alert': {
    request: ['GET', '/richdetails/A7/*'],
    run: () => store.dispatch(loadAlertDetail('A7')),
    see: () => [detail().alertDetail?.data?.id, detail().isLoading],
    failed: [undefined, false],
    done: ['A7', false],
  },
  'a read report': {
    request: ['PUT', '/A7/read'],
    run: () => store.dispatch(readAlert({ id: 'A7' })),
    see: () => [...mockTray],
    failed: ['A7'],
    done: [],
  },
  'an answer': {
    request: ['PUT', '/notifications/response'],
    body: { success: true },
    run: () => {
      store.dispatch(loadAlertDetailSuccess({ data: { id: 'A7' } }));
      const answer = { notificationId: 'A7', response: 1, chosenResponses: [] };
      return store.dispatch(sendResponse({ answer, name: 'Safe', whenTaken: () => undefined }));
    },
    see: () => [detail().responseStatus, detail().isLoading],
    failed: [false, false],
    done: [true, false],
  },
  'a delivery report': {
    request: ['POST', '/notifications/status'],
    run: async () => {
      isReported = await NotificationApiService.markDelievered(['A7']).catch(() => false);
    },
    see: () => isReported,
    failed: false,
    done: true,
    repeats: ['a 420', 'a 500'],
  },
  'the call into the inbox': {
    request: ['POST', '/notifications/unhide'],
    run: async () => {
      const payload = { notificationId: 'A7', isGeofence: true };
      await geofenceStore.reset();
      await geofenceStore.add(payload);
      await bringIntoInbox(payload);
    },
    see: async () => (await geofenceStore.get()).map(({ key, isShown }) => [key, isShown]),
    failed: [['A7', true]],
    done: [],
    repeats: ['a 420', 'a 500'],
  },
  'the hiding of alerts': {
    request: ['POST', '/notifications/hide'],
    run: async () => {
      await authorizationManager.removeToken(StorageKeys.JWT);
      await store.dispatch(deleteAlerts(['A7']));
    },
    see: rows,
    failed: ['A7', 'e1'],
    done: ['e1'],
  },
  'the clearing of alerts': {
    request: ['POST', '/inbox/clear'],
    body: {},
    run: () => store.dispatch(deleteAlerts(['A7'])),
    see: rows,
    failed: ['A7', 'e1'],
    done: ['e1'],
  },
  'the push token': {
    request: ['POST', '/push/registerToken'],
    run: tellPushToken,
    see: () => keyValueStorage.get('PUSH_TOKEN_UNREGISTERED'),
    failed: 'true',
    done: 'false',
    repeats: Object.keys(failures).filter((name) => name !== 'a 401'),
  },
  'the name of a file': {
    request: ['GET', '/Files/photo/metadata'],
    body: { data: { name: 'photo.jpg' } },
    run: () => openAttachment('photo'),
    see: () => open.mock.calls.length,
    failed: 0,
    done: 1,
  },
};

describe.each(Object.entries(steps))('%s', (_name, { request: [method, path], body, run, see, ...ends }) => {
  it.each(Object.entries(failures))('after %s', async (failure, reply) => {
    await services.reply({ method, path, ...reply });
    await run();
    expect(await see()).toEqual(ends.repeats?.includes(failure) ? ends.done : ends.failed);
  });

  it('after a late reply', async () => {
    await services.reply({ method, path, body, delayMs: 200 });
    await run();
    expect(await see()).toEqual(ends.done);
  });
});
