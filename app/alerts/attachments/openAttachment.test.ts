import { startApp } from '../../../test/startApp';
import { globalBaseUrls } from '../../core/config/HostUrl';
import { screenTracking } from '../../core/navigation/screenTracking';
import * as patience from '../../core/utils/withTimeout';
import { describeFile, openAttachment } from './openAttachment';

it.each([
  ['photo?v=2', 'photo.jpeg', 'https://files.test/api/Files/photo?v=2', 'jpeg'],
  ['abc?x=1', 'plan.docx', 'https://files.test/api/Files/abc/preview?x=1', 'pdf'],
  ['abc', 'report.PDF', 'https://files.test/api/Files/abc/preview', 'pdf'],
  ['../users/7', 'a.pdf', 'https://files.test/api/Files/..%2Fusers%2F7', 'pdf'],
  ['abc', 'README', 'https://files.test/api/Files/abc/preview', 'pdf'],
])('finds the file "%s" named %s at %s as %s', (fileId, name, filePath, fileType) => {
  globalBaseUrls.currentVaultelEnvironment = 'https://files.test';
  expect(describeFile(fileId, name)).toEqual({ filePath, fileType });
});

/** The service of files wants an identity, as of somebody who signs in at the console. */
const start = () => startApp({ person: 'sam' });

it('opens a file under its name', async () => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/api/Files/photo*', body: { data: { name: 'photo.jpg' } } });
  expect(await openAttachment('photo?v=2')).toBeUndefined();
  const params = { title: 'photo.jpg', fileType: 'jpg' };
  expect(app.screens).toMatchObject([{ screen: 'ViewView', params }]);
});

it('tells of a file that hangs, and opens it no more', async () => {
  const app = await start();
  await app.reply({ method: 'GET', path: '/api/Files/photo*', delayMs: 1000 });
  const { withTimeout } = patience;
  jest.spyOn(patience, 'withTimeout').mockImplementationOnce((work) => withTimeout(work, 100));
  expect(await openAttachment('photo')).toBe('failed');
  await patience.sleep(1000);
  expect(app.screens).toEqual([]);
});

it('opens no file that its person no longer waits for, or over the screen that they have gone on to', async () => {
  const app = await start();
  expect(await openAttachment('photo', () => false)).toBeUndefined();
  const opening = openAttachment('photo');
  screenTracking.setCurrentScreenName('Dashboard', null);
  expect(await opening).toBeUndefined();
  expect(app.screens).toEqual([]);
  screenTracking.setCurrentScreenName('', null);
});

it.each([
  ['the service refuses the file', {}, { status: 403 }, 'notAllowed'],
  ['the file is gone', {}, { status: 404 }, 'notThere'],
  ['no reply comes', {}, { drop: true }, 'failed'],
  ['the sign-in is not good for files', { status: 400 }, {}, 'signedOut'],
  ['the files don’t know the person', {}, { status: 401 }, 'signedOut'],
])('opens nothing when %s', async (_name, signIn, reply, problem) => {
  const app = await start();
  await app.reply({ method: 'POST', path: '/auth/token/identity', ...signIn });
  await app.reply({ method: 'GET', path: '/api/Files/plan*', ...reply });
  expect(await openAttachment('plan')).toBe(problem);
  expect(app.screens).toEqual([]);
  expect(app.getState().sessionReducer.who).toBe('recipient');
});
