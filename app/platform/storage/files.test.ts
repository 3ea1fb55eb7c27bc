import { Directory, File, Paths } from 'expo-file-system';

import { files } from './files';
import { takeOver } from './openFolder';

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

it('leaves nothing behind that was fetched to be looked at', async () => {
  const names = ['image_cache/photo.cnt', 'http-cache/reply.1', 'shown.pdf'];
  const shown = names.map((name) => new File(Paths.cache, name));
  shown.forEach((file) => file.create({ intermediates: true }));
  await files.close(['other.jpg']);
  expect(shown.map(({ exists }) => exists)).toEqual([true, true, true]);
  await files.close();
  expect(shown.map(({ exists }) => exists)).toEqual([false, false, false]);
});
