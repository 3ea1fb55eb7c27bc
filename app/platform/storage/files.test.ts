import { waitFor } from '@testing-library/react-native';
import type * as FileSystem from 'expo-file-system';
import { Directory, File, Paths } from 'expo-file-system';

import { phone } from '../../../test/phone';
import { files } from './files';
import { takeOver } from './openFolder';

jest.mock('../device/isBeforeAndroid10', () => ({ isBeforeAndroid10: () => true }));

/** As the camera hands it over. */
const takePhoto = (name: string): Promise<string> => {
  const photo = new File(Paths.cache, name);
  photo.write(name);
  return takeOver(photo.uri);
};

const read = async (path: string) => {
  const place = await files.find(path);
  return place && new File(place).text();
};

const filesIn = (folder: Directory): File[] =>
  folder.list().flatMap((entry) => (entry instanceof Directory ? filesIn(entry) : entry));

/** What lies on the phone in words that anybody can read. */
const readable = async (): Promise<string[]> => {
  const all = [...filesIn(new Directory(Paths.cache)), ...filesIn(new Directory(Paths.document))];
  const texts = await Promise.all(all.map((file) => file.text()));
  return texts.filter((text) => text.includes('.jpg'));
};

it('keeps files enciphered for as long as somebody needs them', async () => {
  const [one, two] = [await takePhoto('one.jpg'), await takePhoto('two.jpg')];
  await files.keep('draft', [one, two]);
  await files.keep('sent', [one]);
  expect(await readable()).toEqual(['one.jpg', 'two.jpg']);
  await files.close([one]);
  expect(await readable()).toEqual(['two.jpg']);
  await files.close();
  expect(await readable()).toEqual([]);

  expect([await read(one), await read(two)]).toEqual(['one.jpg', 'two.jpg']);
  await files.close();
  await files.keep('draft', []);
  expect([await read(one), await read(two)]).toEqual(['one.jpg', undefined]);
  await files.close();
  await files.keep('sent', []);
  expect(await read(one)).toBeUndefined();
});

it('leaves nothing behind that was looked at, or taken by the camera', async () => {
  const names = ['image_cache/photo.cnt', 'http-cache/reply.1', 'ImagePicker/photo.jpeg'];
  const shown = names.map((name) => new File(Paths.cache, name));
  shown.forEach((file) => file.create({ intermediates: true }));
  await files.close(['other.jpg']);
  expect(shown.map(({ exists }) => exists)).toEqual([true, true, true]);
  await files.close();
  expect(shown.map(({ exists }) => exists)).toEqual([false, false, false]);
});

it('shows the second download of a name, not the first one', async () => {
  const download = async (url: string) => {
    const path = files.download({ url, name: 'plan.pdf', headers: {}, folder: 'downloads' });
    await waitFor(() => expect(phone.downloads.at(-1)?.url).toBe(url));
    phone.downloads.at(-1)?.end();
    return read(await path);
  };
  expect(await download('https://files.test/old')).toBe('https://files.test/old');
  expect(await download('https://files.test/new')).toBe('https://files.test/new');
});

it('has a photo of the last run stay open when the next one is taken', async () => {
  const photo = await takePhoto('one.jpg');
  await files.keep('draft', [photo]);
  const phoneFiles = jest.requireActual<typeof FileSystem>('expo-file-system');
  const nextRun = { files, takeOver };
  jest.isolateModules(() => {
    jest.doMock('expo-file-system', () => phoneFiles);
    Object.assign(nextRun, jest.requireActual('./files'), jest.requireActual('./openFolder'));
  });
  const shown = new File((await nextRun.files.find(photo)) ?? '');
  const other = new File(Paths.cache, 'two.jpg');
  other.write('two.jpg');
  await nextRun.takeOver(other.uri);
  expect(await shown.text()).toBe('one.jpg');
});
