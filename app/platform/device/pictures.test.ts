import { File, Paths } from 'expo-file-system';
import { Image } from 'react-native';

import { pictures } from './pictures';

/** As the library makes it for the camera; the person may take no photo. */
const openCamera = (name: string, photo = ''): File => {
  const file = new File(Paths.cache, 'ImagePicker', name);
  file.create({ intermediates: true });
  if (photo) file.write(photo);
  return file;
};

const takeUp = async () => {
  const found = await pictures.takeUpPhotos({ maximumSize: 1000 });
  return Promise.all(found.map(({ uri }) => new File(uri).text()));
};

beforeEach(() =>
  jest.spyOn(Image, 'getSize').mockReturnValue(Promise.resolve({ width: 4, height: 3 }) as never),
);

it('finds the photo over which the phone has ended the application, and no older one', async () => {
  const old = openCamera('old.jpeg', 'old');
  openCamera('new.jpeg', 'new');
  expect(await takeUp()).toEqual(['new']);
  expect(old.exists).toBe(false);
  openCamera('old.jpeg', 'old');
  openCamera('none.jpeg');
  expect(await takeUp()).toEqual([]);
});
