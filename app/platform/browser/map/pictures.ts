import type { Map as MapLibre } from 'maplibre-gl';
import type { ImageSourcePropType } from 'react-native';

const empty = { width: 1, height: 1, data: new Uint8Array(4) };

/**
 * Fetches a picture when the first feature wants it; until then the feature has an empty one. The map's pictures are
 * drawn much smaller than they are, so their one file is fine enough for every screen.
 */
export const addPicture = async (
  map: MapLibre,
  id: string,
  picture: ImageSourcePropType | undefined,
): Promise<void> => {
  map.addImage(id, empty);
  if (typeof picture !== 'object' || !('uri' in picture) || !picture.uri) return;
  const { data } = await map.loadImage(picture.uri);
  map.removeImage(id);
  map.addImage(id, data);
};
