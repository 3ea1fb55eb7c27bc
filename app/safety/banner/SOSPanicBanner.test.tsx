import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { iAmSafe, needsHelp, senRIResponse } from '../panic/senRIResponse';
import { SOSPanicBanner } from './SOSPanicBanner';

it.each([
  ['says that somebody else has ended the panic', false, 'Emergency SOS: Ended'],
  ['tells nobody what they have said themselves', true, undefined],
])('%s', async (_case, isOwnWord, title) => {
  const app = await startApp({ brand: 'farovia' });
  appStateManager.subscribe();
  await app.dispatch(getProfileRI());
  await (
    await app.dispatch(senRIResponse(needsHelp))
  ).arrival;
  render(<SOSPanicBanner />);
  if (isOwnWord) await (await app.dispatch(senRIResponse(iAmSafe))).arrival;
  else await RiskIntelligenceApiService.checkIn();
  const before = (await app.requests('GET /beacon/1/users/_myself')).length;
  phone.setAppState('background');
  phone.setAppState('active');
  await waitFor(async () =>
    expect((await app.requests('GET /beacon/1/users/_myself')).length).toBeGreaterThan(before),
  );
  await waitFor(() => expect(app.getState().panicAlertsRIReducer.isPanic).toBe(false));
  await waitFor(() => expect(app.getState().modalReducer.uiModalConfig.title).toBe(title));
});
