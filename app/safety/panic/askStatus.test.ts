import { waitFor } from '@testing-library/react-native';

import { startApp } from '../../../test/startApp';
import { listCheckInRequests } from '../../risk-intelligence/shared/checkInRequests';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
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

it('takes nothing older than what the person has said since', async () => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/users/_myself', body: { panicked: 0 }, delayMs: 1000 });
  const asking = app.dispatch(askStatus());
  await app.dispatch(senRIResponse(needsHelp));
  await waitFor(() => expect(app.isPanic()).toBe(true));
  await asking;
  expect(app.isPanic()).toBe(true);
});
