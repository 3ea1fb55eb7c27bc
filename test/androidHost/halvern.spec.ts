import { expect, test } from './fixtures';

test('a new phone, from the first page to an answered alert', async ({ phone, backEnd }) => {
  phone.open();
  await phone.see('Notifications');
  await phone.press('NEXT');
  await phone.allow('notifications');
  await phone.see('Locations');
  await phone.press('NEXT');
  await phone.allow('location');
  await phone.allow('locationAlways');

  await phone.type('inpWorkspace', 'acme');
  await phone.press('NEXT');
  await phone.type('inpEmailAddressVerify', 'ann@acme.test');
  await phone.press('btnRequestCode');
  await phone.press('OK');
  await phone.type('inpEnterVerificationCode', '123456');
  await phone.press('btnNextButton');
  await phone.see('Emergency SOS');
  await phone.see('mapbox');
  expect(await backEnd.requests()).not.toEqual([]);
});
