import type { Map as MapLibre } from 'maplibre-gl';
import type { ImageSourcePropType } from 'react-native';

import { pictureSource } from '../../pictureSource.web';

const empty = { width: 1, height: 1, data: new Uint8Array(4) };

/** Fetches a picture when the first feature wants it; until then the feature has an empty one. */
export const addPicture = async (
  map: MapLibre,
  id: string,
  picture: ImageSourcePropType | undefined,
): Promise<void> => {
  map.addImage(id, empty);
  const source = picture && pictureSource(picture);
  if (typeof source !== 'object' || !('uri' in source) || !source.uri) return;
  const { data } = await map.loadImage(source.uri);
  map.removeImage(id);
  map.addImage(id, data, { pixelRatio: source.width ? data.width / source.width : 1 });
};
