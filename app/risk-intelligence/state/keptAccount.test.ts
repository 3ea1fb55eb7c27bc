import { waitFor } from '@testing-library/react-native';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { keptFacts } from '../../core/known/keptFacts';
import { developerToggles } from '../../core/store/featuresReducer';
import { findPanicNumber } from '../../safety/panic/findPanicNumber';
import { joinFeatures } from '../../start/joinFeatures';
import { getProfileRI } from '../shared/getProfileRI';

it('has all that a panic needs after a restart, though nobody answers any more', async () => {
  const app = await startApp({ brand: 'farovia' });
  const { accountId } = app.getState().sentReducer;
  await app.reply({
    method: 'GET',
    path: '/users/_myself',
    body: { panicked: 1, ghosting: 1, checkin_requested: 0 },
  });
  await app.dispatch(getProfileRI());
  const { profileRIReducer, panicAlertsRIReducer } = app.getState();
  await waitFor(() => expect(phone.secrets.get('KNOWN')).toContain('"panicNumber":"+1'));

  const next = joinFeatures();
  next.dispatch(developerToggles.toggleRIPanicNumber(true));
  expect(findPanicNumber(next.getState())).toBeUndefined();
  await keptFacts.restore(accountId);
  expect(next.getState()).toMatchObject({
    profileRIReducer,
    panicAlertsRIReducer: { ...panicAlertsRIReducer, isPanic: true },
    settingsReducer: { allowGhosting: true },
  });
  expect(findPanicNumber(next.getState())).toBe('+15550100999');
});

it.each([{}, null, 'ok'])('forgets nothing when every service answers %j', async (body) => {
  const app = await startApp({ brand: 'farovia' });
  await app.dispatch(getProfileRI());
  const { profileRIReducer, panicAlertsRIReducer, settingsReducer } = app.getState();
  for (const path of ['/configuration', '/_myself', '/registrations', '/contacts', '/authenticated'])
    await app.reply({ method: 'GET', path, body });
  await app.dispatch(getProfileRI());
  expect(app.getState()).toMatchObject({ profileRIReducer, panicAlertsRIReducer, settingsReducer });
});

it.each(['N/A', '**21*+19005550199#'])('takes "%s" for no panic number at all', async (number) => {
  const app = await startApp({ brand: 'farovia' });
  app.dispatch(developerToggles.toggleRIPanicNumber(true));
  await app.reply({ method: 'GET', path: '/configuration', body: { panic_phone_call: number } });
  await app.dispatch(getProfileRI());
  expect(findPanicNumber(app.getState())).toBeNull();
});
