import { File, Paths } from 'expo-file-system';

import { files } from './files';

const takePhoto = (name: string): string => {
  const photo = new File(Paths.cache, name);
  photo.write(name);
  return photo.uri;
};

const read = async (path: string) => {
  const place = await files.find(path);
  return place && new File(place).text();
};

it('keeps files that the system clears away, each purpose its own', async () => {
  const [one, two] = [takePhoto('one.jpg'), takePhoto('two.jpg')];
  await files.keep('draft', [one, two]);
  await files.keep('sent', [one]);
  [one, two].forEach((path) => new File(path).delete());
  expect([await read(one), await read(two)]).toEqual(['one.jpg', 'two.jpg']);
  await files.keep('draft', []);
  expect([await read(one), await read(two)]).toEqual(['one.jpg', undefined]);
  await files.keep('sent', []);
  expect(await read(one)).toBeUndefined();
});
