import { phone } from '../../test/phone';
import { startApp } from '../../test/startApp';
import { cancelOption } from '../alerts/reply/replySteps';
import { parsePhoneNumber } from '../settings/profile/profileFormUtils';

it('puts the dial code of its own country before every number', async () => {
  phone.locale = 'tr_TR';
  const app = await startApp();
  const { selectedCode, dialCode } = app.getState().countryCodeReducer;
  expect([selectedCode, dialCode]).toEqual(['TR', '+90']);
  app.dispatch(cancelOption());
  const { followUpSelectedCode, followUpDialCode } = app.getState().alertDetailReducer;
  expect([followUpSelectedCode, followUpDialCode]).toEqual(['TR', '+90']);
  expect(parsePhoneNumber('').dialCode).toBe('+90');
});
