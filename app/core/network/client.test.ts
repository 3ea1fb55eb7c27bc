import { startApp } from '../../../test/startApp';
import { sessionManager } from '../session/sessionManager';
import { nothing } from '../utils/readers';
import { authorizationManager } from './authorizationManager';
import { mobileServiceClientNoLogout, selfPortalClient } from './client';

it('has a refusal of the other services checked, one at a time', async () => {
  const app = await startApp({ person: 'sam' });
  const listener = jest.fn();
  sessionManager.registerListner(listener);
  await app.reply({ method: 'GET', path: '/api/profile', status: 401 });
  expect(await mobileServiceClientNoLogout().get('/api/profile', nothing)).toMatchObject({ status: 401 });
  expect(listener).toHaveBeenCalledWith(true);
  sessionManager.setIsProcessing();
  await app.reply({ method: 'GET', path: '/api/portal/1/contact', status: 401 });
  expect(await selfPortalClient().get('/api/portal/1/contact', nothing)).toMatchObject({ status: 401 });
  expect(listener).toHaveBeenCalledTimes(1);
  sessionManager.setIsProcessing(false);
  expect(app.screens).toEqual([]);
  expect((await app.requests('contact'))[0]?.headers.authorization).toBe(
    `Bearer ${authorizationManager.jwtToken}`,
  );
});
