import type { PictureSource } from './pictureSource.types';

/** React Native chooses by itself. */
export const pictureSource: PictureSource = (picture) => picture;
