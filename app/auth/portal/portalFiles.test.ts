import { waitFor } from '@testing-library/react-native';
import { Directory, DownloadTask, File, Paths } from 'expo-file-system';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { handleFileDownload } from './portalFiles';

it('leaves nothing of a protected file on the phone once its viewer is closed', async () => {
  await startApp();
  // The library's own stand-in for a download writes no file.
  jest.spyOn(File, 'createDownloadTask').mockImplementation((url, destination) => {
    const task = new DownloadTask(url, destination);
    jest.spyOn(task, 'downloadAsync').mockImplementation(async () => {
      // The browser's half of the library doesn't know it.
      (destination as unknown as { create(): void }).create();
      return null;
    });
    return task;
  });
  const open = () => new Directory(Paths.cache, 'open').list().map(({ name }) => name);
  const viewing = handleFileDownload('https://console.test/downloader.do');
  await waitFor(() => expect(phone.events).toMatchObject([{ kind: 'file' }]));
  // This viewer has said at once that it is done.
  phone.setAppState('background');
  expect(open()).toEqual(['halvern.zip']);
  phone.setAppState('active');
  await viewing;
  expect(open()).toEqual([]);
});
