import { test } from './fixtures';
import { signInOnPage, start } from './openHome';

test.use({ brand: 'farovia' });

test('a traveller signs in on the page of the portal', async ({ phone }) => {
  await start(phone);
  await phone.type('inpInvitationCode', 'TRAVEL1');
  await phone.press('NEXT');
  await signInOnPage(phone, 'leo');
  await phone.see('mapbox');
});
