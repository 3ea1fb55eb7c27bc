import { configureStore } from '@reduxjs/toolkit';

import type { AppDispatch } from '../../core/store/types';
import { ArdenixNotificationApiService } from '../api/ArdenixNotificationApiService';
import { NotificationApiService } from '../api/NotificationApiService';
import { alertDetailReducer } from '../shared/alertDetailReducer';
import { alertListReducer, loadRecentAlerts } from '../shared/alertListReducer';
import { notificationReducer } from '../state/notificationReducer';
import type { AlertDetailRecord, AlertId } from '../types';
import { loadAlertDetail, showAlert } from './showAlert';

const mockRemove = jest.fn(() => Promise.resolve());
jest.mock('../../platform/localNotifications', () => ({
  localNotifications: {
    delivered: () => Promise.resolve([{ handle: 'tray-7', userInfo: { notificationId: 'A7' } }]),
    removeDelivered: () => mockRemove(),
  },
}));

const list = jest.spyOn(NotificationApiService, 'getAllAlerts');
const load = jest.spyOn(NotificationApiService, 'getAlertDetail');
const report = jest.spyOn(NotificationApiService, 'readNotification');
const answer = (id: AlertId) => ({
  status: 200,
  data: { id },
  arguments: `https://service.test/${id}/secret`,
});

const createStore = () => {
  const store = configureStore({ reducer: { alertDetailReducer, alertListReducer, notificationReducer } });
  return { ...store, dispatch: store.dispatch as unknown as AppDispatch };
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(ArdenixNotificationApiService, 'ardenixGetAllAlerts').mockResolvedValue(undefined);
  load.mockImplementation((id) => Promise.resolve(answer(id)));
  report.mockResolvedValue({ status: 200 });
});

it.each([
  ['reports an alert read that the inbox has as unread', false, 1],
  ['reports nothing for one that was read', true, 0],
])('%s', async (_name, read, times) => {
  list.mockResolvedValue({ status: 200, data: [{ id: 'A7', read }] });
  const store = createStore();
  await store.dispatch(showAlert({ alertId: 'A7' }, () => true));
  expect(store.getState().alertDetailReducer.alertDetail).toEqual({ status: 200, data: { id: 'A7' } });
  expect(report).toHaveBeenCalledTimes(times);
  expect(mockRemove).toHaveBeenCalledTimes(times);
});

it('reports nothing when the person has left before the alert was there', async () => {
  list.mockResolvedValue({ status: 200, data: [{ id: 'A7', read: false }] });
  await createStore().dispatch(showAlert({ alertId: 'A7' }, () => false));
  expect(report).not.toHaveBeenCalled();
});

it('shows the alert that was opened last, whichever reply comes last', async () => {
  let replyLate: (reply: { status: number; data: AlertDetailRecord }) => void = () => undefined;
  load.mockReturnValueOnce(new Promise((resolve) => (replyLate = resolve)));
  const store = createStore();
  const first = store.dispatch(loadAlertDetail('A1'));
  await store.dispatch(loadAlertDetail('A2'));
  replyLate(answer('A1'));
  await first;
  expect(store.getState().alertDetailReducer.alertDetail?.data?.id).toBe('A2');
});

it('shows and reports an alert while the inbox is still on its way', async () => {
  const store = createStore();
  store.dispatch(loadRecentAlerts([{ id: 'A7', read: false }]));
  list.mockReturnValueOnce(new Promise(() => undefined)).mockResolvedValue({ status: 200, data: [] });
  await store.dispatch(showAlert({ alertId: 'A7' }, () => true));
  expect(store.getState().alertDetailReducer.alertDetail?.data?.id).toBe('A7');
  expect(report).toHaveBeenCalledTimes(1);
});
