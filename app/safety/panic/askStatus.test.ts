import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { untilPhoneIsRead } from '../../core/lifecycle/phoneFacts';
import { currentStore } from '../../core/store/currentStore';
import { listCheckInRequests } from '../../risk-intelligence/shared/checkInRequests';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { joinFeatures } from '../../start/joinFeatures';
import { askStatus } from './askStatus';
import { needsHelp, senRIResponse } from './senRIResponse';

const start = async () => {
  const app = await startApp({ brand: 'farovia' });
  await app.dispatch(getProfileRI());
  const isPanic = () => app.getState().panicAlertsRIReducer.isPanic;
  return { ...app, isPanic };
};

it('learns with the inbox that a panic was ended on another phone', async () => {
  const app = await start();
  const { arrival } = await app.dispatch(senRIResponse(needsHelp));
  await arrival;
  expect(app.isPanic()).toBe(true);
  await RiskIntelligenceApiService.checkIn();
  await listCheckInRequests('any');
  expect(app.isPanic()).toBe(false);
});

it('says that a panic was ended at each start until the person has read it', async () => {
  const app = await start();
  await (
    await app.dispatch(senRIResponse(needsHelp))
  ).arrival;
  await RiskIntelligenceApiService.checkIn();
  await listCheckInRequests('any');
  const dialog = () => currentStore.getState().modalReducer.uiModalConfig;
  const startAnew = async () => {
    joinFeatures();
    await untilPhoneIsRead();
    await currentStore.dispatch(getProfileRI());
  };
  expect(dialog().title).toBe('Emergency SOS: Ended');
  await startAnew();
  expect(dialog().title).toBe('Emergency SOS: Ended');
  dialog().listButtons?.[0]?.onPressButton?.();
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('"isPanic":false'));
  await startAnew();
  expect(dialog().title).toBeUndefined();
});

it('takes nothing older than what the person has said since', async () => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/users/_myself', body: { panicked: 0 }, delayMs: 1000 });
  const asking = app.dispatch(askStatus());
  await app.dispatch(senRIResponse(needsHelp));
  await waitFor(() => expect(app.isPanic()).toBe(true));
  await asking;
  expect(app.isPanic()).toBe(true);
});

it('looks for no better place any more once somebody else has ended the panic', async () => {
  phone.position = { latitude: 43.3, longitude: 5.4, accuracy: 2500 };
  const app = await start();
  await (
    await app.dispatch(senRIResponse(needsHelp))
  ).arrival;
  const isLookedFor = () => app.getState().sentReducer.mine.some(({ kind }) => kind === 'panicPlace');
  expect(isLookedFor()).toBe(true);
  await RiskIntelligenceApiService.checkIn();
  await app.dispatch(askStatus());
  expect(isLookedFor()).toBe(false);
});
