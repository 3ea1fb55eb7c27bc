import { phone } from '../../test/phone';
import { type App, startApp } from '../../test/startApp';
import { StorageKeys } from '../core/config/StorageKeys';
import { authorizationManager } from '../core/network/authorizationManager';
import { localNotifications } from '../platform/messages/localNotifications';
import { NotificationApiService } from './api/NotificationApiService';
import { openAttachment } from './attachments/openAttachment';
import { loadAlertDetail } from './detail/showAlert';
import { deleteAlerts } from './list/DeleteAlertsSheet';
import { geofenceStore } from './push/geofenceStore';
import { LocalPush } from './push/LocalPush';
import { sendResponse } from './reply/sendResponse';
import { loadAlertDetailSuccess } from './shared/alertDetailReducer';
import { refreshAlerts } from './shared/loadNewAlerts';
import { shapeAlert } from './shared/shapeAlert';
import { loadRecentAlerts } from './state/alertListReducer';
import { readAlert } from './state/readAlert';

/** The waits between repeated reports. */
jest.mock('../core/utils/withTimeout', () => ({
  ...jest.requireActual<object>('../core/utils/withTimeout'),
  sleep: () => Promise.resolve(),
}));

let app: App;

const organisation = { id: 'A7', sentOn: '2026-12-20T12:00:00', isNorvaneAlert: true };
const community = { id: 'e1', sentOn: '2026-12-20T11:00:00', isPushService: true };

beforeEach(async () => {
  app = await startApp({ person: 'sam' });
  app.dispatch(loadRecentAlerts([shapeAlert(organisation)], 'organisation'));
  app.dispatch(loadRecentAlerts([shapeAlert(community)], 'community'));
  await localNotifications.post({ channelId: 'alerts', message: 'Fire', userInfo: { notificationId: 'A7' } });
});

const rows = () => app.getState().alertListReducer.filteredAlerts?.map(({ id }) => id);
const isLoading = () => app.getState().alertListReducer.isRefreshing;
const detail = () => app.getState().alertDetailReducer;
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
  /** The phone tries again by itself. */
  repeats?: true;
}

const failures = {
  'no reply': { drop: true },
  'a 420': { status: 420 },
  'a 500': { status: 500 },
  'the page of somebody else': { body: '<html>Welcome to our Wi-Fi</html>' },
};

const steps: Record<string, Step> = {
  'the list of the organisation': {
    request: ['GET', '/notifications/visible'],
    body: [{ ...organisation, id: 'A8' }],
    run: async () => {
      await app.reply({ method: 'GET', path: '/receivedAlerts', status: 404 });
      await app.dispatch(refreshAlerts());
    },
    see: () => [rows(), isLoading()],
    failed: [['A7', 'e1'], false],
    done: [['A8', 'e1'], false],
  },
  'the list of the community': {
    request: ['GET', '/receivedAlerts'],
    body: [{ ...community, id: 'e2' }],
    run: async () => {
      await app.reply({ method: 'GET', path: '/notifications/visible', body: [organisation] });
      await app.dispatch(refreshAlerts());
    },
    see: () => [rows(), isLoading()],
    failed: [['A7', 'e1'], false],
    done: [['A7', 'e2'], false],
  },
  'an alert': {
    request: ['GET', '/richdetails/A7/*'],
    run: () => app.dispatch(loadAlertDetail({ id: 'A7' })),
    see: () => [detail().alertDetail?.data?.id, detail().isLoading],
    failed: [undefined, false],
    done: ['A7', false],
  },
  'a read report': {
    request: ['PUT', '/A7/read'],
    run: () => app.dispatch(readAlert({ id: 'A7' })),
    see: () => phone.notifications.map(({ userInfo }) => userInfo.notificationId),
    failed: ['A7'],
    done: [],
  },
  'an answer': {
    request: ['PUT', '/notifications/response'],
    body: { success: true },
    run: () => {
      app.dispatch(loadAlertDetailSuccess({ data: { id: 'A7' } }));
      const answer = { response: 1, chosenResponses: [] };
      return app.dispatch(sendResponse({ id: 'A7' }, answer, 'Safe'));
    },
    see: () => [detail().responseStatus, detail().isLoading],
    failed: [false, false],
    done: [true, false],
  },
  'a delivery report': {
    request: ['POST', '/notifications/status'],
    run: async () => {
      isReported = await NotificationApiService.markDelievered(['A7']);
    },
    see: () => isReported,
    failed: false,
    done: true,
    repeats: true,
  },
  'the call into the inbox': {
    request: ['POST', '/notifications/unhide'],
    run: async () => {
      const payload = { notificationId: 'A7', isGeofence: true };
      await geofenceStore.reset();
      await geofenceStore.add(payload);
      await LocalPush.bringIntoInbox(payload);
    },
    see: async () => (await geofenceStore.get()).map(({ key, isShown }) => [key, isShown]),
    failed: [['A7', true]],
    done: [],
    repeats: true,
  },
  'the hiding of alerts': {
    request: ['POST', '/notifications/hide'],
    run: async () => {
      await authorizationManager.removeToken(StorageKeys.JWT);
      await app.dispatch(deleteAlerts(['A7']));
    },
    see: rows,
    failed: ['A7', 'e1'],
    done: ['e1'],
  },
  'the clearing of alerts': {
    request: ['POST', '/inbox/clear'],
    body: {},
    run: () => app.dispatch(deleteAlerts(['A7'])),
    see: rows,
    failed: ['A7', 'e1'],
    done: ['e1'],
  },
  'the name of a file': {
    request: ['GET', '/Files/photo/metadata'],
    body: { data: { name: 'photo.jpg' } },
    run: () => openAttachment('photo'),
    see: () => app.screens.length,
    failed: 0,
    done: 1,
  },
};

describe.each(Object.entries(steps))('%s', (_name, { request: [method, path], body, run, see, ...ends }) => {
  it.each(Object.entries(failures))('after %s', async (_failure, reply) => {
    await app.reply({ method, path, ...reply });
    await run();
    expect(await see()).toEqual(ends.repeats ? ends.done : ends.failed);
  });

  it('after a late reply', async () => {
    await app.reply({ method, path, body, delayMs: 200 });
    await run();
    expect(await see()).toEqual(ends.done);
  });
});
