import { test } from './fixtures';
import { signInOnPage, start } from './openHome';

test.use({ brand: 'farovia' });

test('a traveller signs in on the page of the portal, and opens an alert', async ({ phone, backEnd }) => {
  await start(phone);
  await phone.type('inpInvitationCode', 'TRAVEL1');
  await phone.press('NEXT');
  await signInOnPage(phone, 'leo');
  await phone.see('mapbox');
  phone.leave();
  await backEnd.send({ title: 'Strike', message: 'No trains today', workspace: 'farovia' });
  await phone.feel('No trains today');
  await phone.tapNotice('No trains today');
  await phone.see('No trains today');
});
