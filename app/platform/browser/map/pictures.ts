import type { Map as MapLibre } from 'maplibre-gl';
import type { ImageSourcePropType } from 'react-native';

const empty = { width: 1, height: 1, data: new Uint8Array(4) };
const pauseMs = 3000;

/** Puts the picture in the place of the empty one. Returns false when it didn't come. */
const load = async (map: MapLibre, id: string, uri: string, isOpen: () => boolean): Promise<boolean> => {
  const loaded = await map.loadImage(uri).catch(() => undefined);
  if (!isOpen()) return true;
  if (!loaded) return false;
  map.removeImage(id);
  map.addImage(id, loaded.data);
  return true;
};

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
  let isOpen = true;
  void map.once('remove', () => (isOpen = false));
  while (!(await load(map, id, picture.uri, () => isOpen)))
    await new Promise((resolve) => setTimeout(resolve, pauseMs));
};
