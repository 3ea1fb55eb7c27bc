import type { Phone } from './phone';

/** The first start, up to where somebody signs in. */
export const start = async (phone: Phone): Promise<void> => {
  phone.open();
  await phone.see('Notifications');
  await phone.press('NEXT');
  await phone.allow('notifications');
  await phone.see('Locations');
  await phone.press('NEXT');
  await phone.allow('location');
  await phone.allow('locationAlways');
};

/** Ann signs in with a code that her organisation sends. */
export const openHome = async (phone: Phone): Promise<void> => {
  await start(phone);
  await phone.type('inpWorkspace', 'acme');
  await phone.press('NEXT');
  await phone.type('inpEmailAddressVerify', 'ann@acme.test');
  await phone.press('btnRequestCode');
  await phone.press('OK');
  await phone.type('inpEnterVerificationCode', '123456');
  await phone.press('btnNextButton');
  await phone.see('conDashboardSOSCard');
};

export const signInOnPage = async (phone: Phone, userName: string): Promise<void> => {
  const page = await phone.seePage();
  await page.getByLabel('User name').fill(userName);
  await page.getByLabel('Password').fill('Password1!');
  await page.getByRole('button', { name: 'Sign in' }).click();
};
