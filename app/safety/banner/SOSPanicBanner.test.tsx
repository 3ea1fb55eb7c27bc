import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startApp } from '../../../test/startApp';
import { appStateManager } from '../../core/lifecycle/appStateManager';
import { resumeSent } from '../../core/sent/resumeSent';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { RiskIntelligenceApiService } from '../../risk-intelligence/shared/RiskIntelligenceApiService';
import { getContactsSuccess } from '../panic/panicAlertsRIReducer';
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

it('says so whoever has asked, and tells no contact any more', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  app.dispatch(getContactsSuccess([{ name: 'Maria Lee', phone: '+442079460000' }]));
  await app.reply({ method: 'POST', path: '/emergencies/*', status: 503 });
  await (
    await app.dispatch(senRIResponse(needsHelp))
  ).arrival;
  await RiskIntelligenceApiService.checkIn();
  // As each start does, and the inbox.
  await app.dispatch(getProfileRI());
  await app.dispatch(resumeSent());
  expect(app.getState().modalReducer.uiModalConfig.title).toBe('Emergency SOS: Ended');
  expect(await app.requests('/emergencies/')).toHaveLength(1);
});

it('lets a person end the panic whom only the console no longer knows', async () => {
  const app = await startApp({ person: 'sam' });
  await app.dispatch(getProfileRI());
  await (
    await app.dispatch(senRIResponse(needsHelp))
  ).arrival;
  await app.expireIdentity();
  render(<SOSPanicBanner />);
  fireEvent.press(screen.getByRole('button'));
  await waitFor(() => expect(app.getState().modalReducer.uiModalConfig.title).toBe('Emergency SOS Active'));
  app.getState().modalReducer.uiModalConfig.listButtons?.[0]?.onPressButton?.();
  await waitFor(() => expect(app.getState().panicAlertsRIReducer.isPanic).toBe(false));
});
