/*
 * Runs the two download handlers from start to end with a faked download, and plays the person's
 * part by moving the phone to the background and back. The handler's promise stays open while the
 * file is shown, so each test starts it, waits for the phone's event, changes the app state and
 * only then awaits it.
 */
import { waitFor } from '@testing-library/react-native';
import { Directory, DownloadTask, File, Paths } from 'expo-file-system';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { screenTracking } from '../../core/navigation/screenTracking';
import { handleFileDownload, handleVaultelFile } from './portalFiles';

/** The library's own stand-in for a download writes no file. */
const writeDownloads = () =>
  jest.spyOn(File, 'createDownloadTask').mockImplementation((url, destination) => {
    // The task is a real one with only downloadAsync replaced, which creates the empty file that
    // the viewer needs.
    const task = new DownloadTask(url, destination);
    jest.spyOn(task, 'downloadAsync').mockImplementation(async () => {
      // The browser's half of the library doesn't know it.
      (destination as unknown as { create(): void }).create();
      return null;
    });
    return task;
  });

it.each([
  ['shows the page of a closed file again', 'SenderDashboardWeb', ['SenderDashboardWeb']],
  ['leaves a person where they have gone from an open file', 'AlertDetail', []],
])('%s', async (_case, screen, opened) => {
  const app = await startApp({ person: 'sam' });
  writeDownloads();
  // This has to come before the handler starts, which notes the current screen first and compares
  // it after closing.
  screenTracking.setCurrentScreenName('SenderDashboardWeb', null);
  const viewing = handleVaultelFile('plan');
  await waitFor(() => expect(phone.events).toHaveLength(1));
  screenTracking.setCurrentScreenName(screen, null);
  phone.setAppState('background');
  phone.setAppState('active');
  // Includes the half second that the handler sleeps before it compares the screens.
  await viewing;
  expect(app.screens.map(({ screen: name }) => name)).toEqual(opened);
});

it('leaves nothing of a protected file on the phone once its viewer is closed', async () => {
  await startApp();
  writeDownloads();
  const open = () => new Directory(Paths.cache, 'open').list().map(({ name }) => name);
  // The address must contain downloader.do, or the handler returns without fetching.
  const viewing = handleFileDownload('https://console.test/downloader.do');
  await waitFor(() => expect(phone.events).toMatchObject([{ kind: 'file' }]));
  // This viewer has said at once that it is done.
  phone.setAppState('background');
  expect(open()).toEqual(['halvern.zip']);
  phone.setAppState('active');
  await viewing;
  expect(open()).toEqual([]);
});
