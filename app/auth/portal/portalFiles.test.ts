import { waitFor } from '@testing-library/react-native';
import { Directory, Paths } from 'expo-file-system';

import { phone } from '../../../test/phone';
import { startApp } from '../../../test/startApp';
import { handleFileDownload } from './portalFiles';

it('leaves nothing of a protected file on the phone once its viewer is closed', async () => {
  await startApp();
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
