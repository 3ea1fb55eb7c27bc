import { File } from 'expo-file-system';
import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker';
import {
  getCameraPermissionsAsync,
  getPendingResultAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { Image } from 'react-native';

import { files } from '../storage/files';
import { cameraFolder, takeOver } from '../storage/openFolder';
import { qualityFor } from './pictureQuality';
import type { Picture, PictureOptions, Pictures } from './pictures.types';

const jpeg = 'image/jpeg';
const photos: ImagePickerOptions = { mediaTypes: ['images'] };

const toPicture = async (asset: ImagePickerAsset, options: PictureOptions): Promise<Picture> => {
  const { width, height, fileSize = 0, mimeType } = asset;
  const uri = await takeOver(asset.uri);
  if (mimeType === jpeg && fileSize <= options.maximumSize) return { uri, width, height, mimeType };
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const compress = qualityFor(fileSize, options.maximumSize, options.quality);
  const result = await manipulateAsync(uri, [], { compress, format: SaveFormat.JPEG });
  await files.close([uri]);
  return { uri: await takeOver(result.uri), width: result.width, height: result.height, mimeType: jpeg };
};

/** One after the other: several large pictures at once don't fit into a phone's memory. */
const toPictures = async (assets: ImagePickerAsset[] | null, options: PictureOptions): Promise<Picture[]> => {
  const done: Picture[] = [];
  for (const asset of assets ?? []) done.push(await toPicture(asset, options));
  return done;
};

const mayUseCamera = async (): Promise<boolean> =>
  (await getCameraPermissionsAsync()).granted || (await requestCameraPermissionsAsync()).granted;

/**
 * When the phone has ended the application, not its screen alone, the library knows nothing of the photo. It lies where the
 * camera was to write it: the newest file, and an empty one when the person has taken none.
 */
const findLeftPhoto = async (): Promise<ImagePickerAsset[]> => {
  const folder = cameraFolder();
  const left = (folder.exists ? folder.list() : []).filter((entry) => entry instanceof File);
  left.sort((one, other) => (other.modificationTime ?? 0) - (one.modificationTime ?? 0));
  const [newest, ...others] = left;
  for (const file of others) file.delete();
  if (!newest?.size) return [];
  const { uri, size: fileSize } = newest;
  return [{ uri, fileSize, mimeType: jpeg, ...(await Image.getSize(uri)) }];
};

export const pictures: Pictures = {
  takePhoto: async (options) => {
    if (!(await mayUseCamera())) throw new Error('Camera permission not granted');
    return toPictures((await launchCameraAsync(photos)).assets, options);
  },
  choosePhotos: async (options) => {
    const selectionLimit = options.maximumCount ?? 0;
    const many = { ...photos, allowsMultipleSelection: selectionLimit !== 1, selectionLimit };
    return toPictures((await launchImageLibraryAsync(many)).assets, options);
  },
  takeUpPhotos: async (options) => {
    const result = await getPendingResultAsync();
    return toPictures(result && 'assets' in result ? result.assets : await findLeftPhoto(), options);
  },
};
