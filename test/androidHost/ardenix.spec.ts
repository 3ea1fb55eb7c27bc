import { test } from './fixtures';
import { signInOnPage, start } from './openHome';

test.use({ brand: 'ardenix' });

test('a member signs in on the page of the portal', async ({ phone }) => {
  await start(phone);
  await signInOnPage(phone, 'mia');
  await phone.see('mapbox');
});
