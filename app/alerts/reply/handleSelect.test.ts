import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';

import { answerRequests, type Answers } from '../../../scripts/answerRequests';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { authorizationManager } from '../../core/network/authorizationManager';
import { fillPorts } from '../../core/ports';
import { settingsReducer } from '../../core/settings/settingsReducer';
import type { AppDispatch } from '../../core/store/types';
import {
  getContactsSuccess,
  panicAlertsRIReducer,
  setPanicStatus,
} from '../../risk-intelligence/shared/panicAlertsRIReducer';
import { profileRIReducer } from '../../risk-intelligence/shared/profileRIReducer';
import { checkInRI } from '../../risk-intelligence/shared/putUserInPanic';
import { alertDetailReducer } from '../shared/alertDetailReducer';
import { senRIResponse } from './handleSelect';
import { replyReducer } from './replyReducer';

const reducer = combineReducers({
  alertDetailReducer,
  replyReducer,
  profileRIReducer,
  settingsReducer,
  panicAlertsRIReducer,
});
let answers: Answers;
let server: Awaited<ReturnType<typeof answerRequests>>;

beforeAll(async () => {
  server = await answerRequests(() => answers);
  globalBaseUrls.currentRiskIntelligenceApiEnvironment = server.base;
  await authorizationManager.setToken('RIVO_TOKEN', 'rivo');
  fillPorts({ sendLocation: () => Promise.reject(new Error('no position')) });
});
afterAll(() => server.close());
beforeEach(() => {
  server.requests.length = 0;
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
});

const myself = '/beacon/1/users/_myself';

const createStore = (isPanic: boolean) => {
  const store = configureStore({ reducer });
  store.dispatch(setPanicStatus(isPanic));
  store.dispatch(getContactsSuccess([{ phone: '112' }, { phone: '+44' }]));
  return {
    dispatch: store.dispatch as AppDispatch,
    isPanic: () => store.getState().panicAlertsRIReducer.isPanic,
  };
};

it.each([
  ['ends a panic with "I am safe"', 1, false, [`${myself}?ci=1`]],
  [
    'declares one with any other answer, and tells the contacts',
    2,
    true,
    [myself, '/beacon/1/emergencies/112', '/beacon/1/emergencies/%2B44'],
  ],
])('%s', async (_name, index, isPanic, paths) => {
  answers = Object.fromEntries(paths.map((path) => [path, [200, {}]]));
  const store = createStore(!isPanic);
  await store.dispatch(senRIResponse(index));
  await waitFor(() => expect(store.isPanic()).toBe(isPanic));
  await waitFor(() => expect(server.requests.map(({ path }) => path)).toEqual(paths));
});

it('keeps the panic while the service refuses the check-in', async () => {
  answers = { [`${myself}?ci=1`]: [500] };
  const store = createStore(true);
  await store.dispatch(checkInRI());
  expect(store.isPanic()).toBe(true);
});
