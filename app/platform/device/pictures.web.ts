import { choosePictures } from '../browser/choosePictures';
import { qualityFor } from './pictureQuality';
import type { Picture, PictureOptions, Pictures } from './pictures.types';

const jpeg = 'image/jpeg';

const encode = async (image: ImageBitmap, quality: number): Promise<Blob> => {
  const canvas = new OffscreenCanvas(image.width, image.height);
  canvas.getContext('2d')?.drawImage(image, 0, 0);
  return canvas.convertToBlob({ type: jpeg, quality });
};

const toPicture = async (file: File, { maximumSize, quality }: PictureOptions): Promise<Picture> => {
  const image = await createImageBitmap(file);
  const { width, height } = image;
  const isFine = file.type === jpeg && file.size <= maximumSize;
  const content = isFine ? file : await encode(image, qualityFor(file.size, maximumSize, quality));
  image.close();
  return { uri: URL.createObjectURL(content), width, height, mimeType: jpeg };
};

const choose = async (camera: boolean, options: PictureOptions): Promise<Picture[]> => {
  const chosen = await choosePictures({ multiple: !camera && options.maximumCount !== 1, camera });
  return Promise.all(chosen.map((file) => toPicture(file, options)));
};

export const pictures: Pictures = {
  takePhoto: (options) => choose(true, options),
  choosePhotos: (options) => choose(false, options),
  takeUpPhotos: () => Promise.resolve([]),
};
