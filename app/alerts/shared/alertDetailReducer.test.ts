import { closeGenericError } from '../../core/store/modalActions';
import {
  alertDetailReducer,
  clearAlertDetail,
  doneFollowUpCountryCode,
  loadAlertDetailPending,
  loadAlertDetailSuccess,
  sendResponseError,
  sendResponsePending,
  sendResponseSuccess,
  toggleResponseModal,
} from './alertDetailReducer';

const initialDetailState = alertDetailReducer();
const alertDetail = { status: 200, data: { id: 'A7' } };
const opened = [loadAlertDetailPending(), loadAlertDetailSuccess(alertDetail), toggleResponseModal(true)];

it.each([
  [
    'a failed answer keeps the alert and its dialog',
    [...opened, sendResponsePending(true), sendResponseError({ fate: 'unknown' })],
    {
      alertDetail,
      openDialog: 'answers',
      isLoading: false,
      responseStatus: false,
      error: { fate: 'unknown' },
    },
  ],
  [
    'an error that was read leaves the alert open',
    [...opened, sendResponsePending(true), sendResponseError({ fate: 'unknown' }), closeGenericError()],
    { alertDetail, openDialog: 'answers', isLoading: false, error: undefined },
  ],
  [
    'a closed alert leaves its outcome',
    [...opened, sendResponseSuccess(true), clearAlertDetail()],
    { alertDetail: null, responseStatus: true },
  ],
  [
    'a country is chosen',
    [doneFollowUpCountryCode('GB', '+44')],
    { ...initialDetailState, followUpSelectedCode: 'GB', followUpDialCode: '+44' },
  ],
])('%s', (_case, actions, expected) => {
  expect(actions.reduce(alertDetailReducer, initialDetailState)).toMatchObject(expected);
});
