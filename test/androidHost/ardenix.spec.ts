import { test } from './fixtures';
import { signInOnPage, start } from './openHome';

test.use({ brand: 'ardenix' });

test('a member signs in on the page of the portal, and opens an alert of the community', async ({
  phone,
  backEnd,
}) => {
  await start(phone);
  await signInOnPage(phone, 'mia');
  await phone.see('mapbox');
  phone.close();
  await backEnd.send({ title: 'Bridge', message: 'It is closed', source: 'community', workspace: 'ardenix' });
  await phone.feel('It is closed');
  await phone.tapNotice('It is closed');
  await phone.see('It is closed');
});
