import { expect, test } from './fixtures';
import { dashboard } from './screens/dashboard';
import { startSignedIn } from './screens/startSignedIn';

test('only a load that has succeeded is an all-clear', async ({ phone, backEnd }) => {
  const { home, noAlerts, emptyList } = dashboard(phone);
  await backEnd.data('alerts', []);
  await backEnd.reply({ method: 'GET', path: '/notifications/visible', status: 500 });
  await startSignedIn(phone, backEnd);
  await expect(phone.getByText('An error has occurred. Please try again.')).toBeVisible();
  await expect(noAlerts).toBeHidden();

  await home.click();
  await expect(noAlerts).toBeVisible();
  await expect(emptyList).toHaveText('NO RECENTLY RECEIVED ALERTS');
});

test('a pushed alert comes onto the open dashboard, and the question of the security desk stays there', async ({
  phone,
  backEnd,
}) => {
  const { newAlertTitle, recentAlertTitles } = dashboard(phone);
  const fire = { id: 'fire', title: 'Fire', message: 'Leave the building' };
  await backEnd.data('alerts', [{ ...fire, id: 'old', title: 'Old news', read: true }]);
  await startSignedIn(phone, backEnd, { address: 'sam@acme.test', consoleUser: 'sam' });
  await expect(recentAlertTitles).toHaveText(['Old news', 'Are you safe?']);
  await backEnd.data('alerts', [fire]);
  await backEnd.push({ pushPayload: { notificationId: 'fire', message: fire.message } });
  await expect(newAlertTitle).toHaveText('Fire');
  await expect(recentAlertTitles).toHaveText(['Fire', 'Are you safe?']);
});
