import type { PictureSource } from './pictureSource.types';

const densest = 3;

/** In the browser a bundled picture is the address of its coarsest file, with its natural size. */
export const pictureSource: PictureSource = (picture) => {
  const density = Math.min(densest, Math.ceil(window.devicePixelRatio));
  if (density < 2 || typeof picture !== 'object' || !('uri' in picture)) return picture;
  return { ...picture, uri: picture.uri?.replace(/\.png$/, `@${density}x.png`) };
};
