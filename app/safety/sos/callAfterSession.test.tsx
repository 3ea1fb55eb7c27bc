import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { createTestClient } from '../../../services/testClient';
import { passTime } from '../../../test/passTime';
import { phone } from '../../../test/phone';
import { render } from '../../../test/render';
import { startCaller } from '../../../test/startCaller';
import { SessionEndedDialog } from '../../auth/session/SessionEndedDialog';
import { enterAccount } from '../../auth/shared/enterAccount';
import { logout } from '../../auth/shared/logout';
import { setPhonePosition } from '../../core/location/geoLocationReducer';
import { authorizationManager } from '../../core/network/authorizationManager';
import { resumeSent } from '../../core/sent/resumeSent';
import { developerToggles } from '../../core/store/featuresReducer';
import { Time } from '../../core/utils/dayjs';
import { findPanicNumber } from '../panic/findPanicNumber';
import { iAmSafe, needsHelp, senRIResponse } from '../panic/senRIResponse';
import { EmergencyNumbers } from './EmergencyNumbers';
import { callForHelp } from './sendSOS';

it('goes out after the sign-in that the end of the session asks for', async () => {
  const app = await startCaller();
  await app.reply({ method: 'POST', path: '/api/sos', status: 401 });
  await app.call('sos');
  await waitFor(() => expect(app.getState().sessionReducer.who).toBe('nobody'));
  const [account] = await createTestClient(app.port).signIn({ address: 'sam@acme.test' });
  if (account) await app.dispatch(enterAccount(account as never));
  await waitFor(async () => expect(await app.calls('sos')).toHaveLength(2));
  await waitFor(() => expect(app.dialog().title).toBeUndefined());
});

it('a panic gets a new token below the dialer', async () => {
  const app = await startCaller();
  passTime(Time.hour);
  await authorizationManager.setToken('RIVO_TOKEN', 'ended');
  app.dispatch(setPhonePosition({ latitude: 51, longitude: 0, takenAt: Date.now() }));
  await app.call('panic');
  await waitFor(() => expect(app.getState().sentReducer.mine.at(-1)?.fate).toBe('taken'));
  expect([app.getState().panicAlertsRIReducer.isPanic, app.dialog().title]).toEqual([true, undefined]);
});

it.each([
  ['with the panic', false],
  ['before it', true],
])(
  'a panic alerts the organisation once when the identity has ended, as shows %s',
  async (_case, isKnown) => {
    const app = await startCaller();
    app.dispatch(developerToggles.toggleRIPanicNumber(true));
    expect(findPanicNumber(app.getState())).toBe('+15550100999');
    await authorizationManager.removeToken('jwt');
    await authorizationManager.setToken('RIVO_TOKEN', 'ended');
    // The place goes out first, and needs the same token.
    if (isKnown) await authorizationManager.removeToken('RIVO_TOKEN');
    await app.call('panic');
    const description = 'It waits on this phone until you sign in again.';
    await waitFor(() => expect(app.dialog()).toMatchObject({ title: 'Not sent', description }));
    expect(app.dialog().description2).toContain('✓ NOT SAFE, NEED ASSISTANCE\n✗');
    await app.dispatch(resumeSent());
    expect(await app.calls('sos')).toHaveLength(1);
    // The next call is an SOS, as of everybody who has signed in with a code.
    expect(findPanicNumber(app.getState())).toBeNull();
  },
);

it('alerts nobody by an SOS when the service refuses a panic that "I am safe" has ended', async () => {
  const app = await startCaller();
  await authorizationManager.removeToken('jwt');
  const refused = { method: 'PUT', path: '/users/_myself', status: 401 };
  await app.reply({ ...refused, delayMs: 1000 });
  await app.reply({ ...refused, times: 9 });
  const { arrival } = await app.dispatch(senRIResponse(needsHelp));
  await waitFor(async () => expect(await app.calls('panic')).toHaveLength(1));
  await app.dispatch(senRIResponse(iAmSafe));
  await arrival;
  expect(await app.calls('sos')).toEqual([]);
});

it('has the numbers for somebody whose session has ended, and alarms nobody in their name', async () => {
  const app = await startCaller();
  await app.dispatch(logout({ hasExpired: true }));
  const before = (await app.requests()).length;
  render(<SessionEndedDialog onClose={jest.fn()} />);
  fireEvent.press(screen.getByText('Emergency SOS'));
  await waitFor(() => expect(app.getState().sosReducer.isSOSModalVisible).toBe(true));
  render(<EmergencyNumbers onPress={(number) => app.dispatch(callForHelp(number))} />);
  fireEvent.press(await screen.findByText('EMERGENCY SERVICES'));
  await waitFor(() => expect(phone.events).toMatchObject([{ kind: 'dial' }]));
  expect(screen.queryByText('SEND SOS ALERT ONLY')).toBeNull();
  expect((await app.requests()).slice(before).filter(({ method }) => method !== 'GET')).toEqual([]);
});
