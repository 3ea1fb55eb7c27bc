import type { Feature } from 'geojson';
import type { Map as MapLibre } from 'maplibre-gl';

import type { LonLat, MapSource, MapViewProps } from '../../views/MapView.types';
import type { MapLever } from '../mapLever';
import { tapFeatures } from './listenToTouches';

const isCalled =
  (id: string | number) =>
  (feature: Feature): boolean =>
    [feature.id, feature.properties?.id].some((one) => one !== undefined && String(one) === String(id));

/** Clusters are no features of the data; the map knows those that it draws. */
const find = (map: MapLibre, { id, data }: MapSource, featureId: string | number): Feature | undefined =>
  data.features.find(isCalled(featureId)) ?? map.querySourceFeatures(id).find(isCalled(featureId));

export const mapLeverFor = (map: MapLibre, props: () => MapViewProps): MapLever => ({
  get center(): LonLat {
    const { lng, lat } = map.getCenter();
    return [lng, lat];
  },
  get zoom() {
    return map.getZoom();
  },
  tap: (featureId) => {
    for (const source of [...(props().sources ?? [])].reverse().filter(({ onTap }) => onTap)) {
      const feature = find(map, source, featureId);
      if (feature) return void tapFeatures(map, source, [feature]);
    }
    throw new Error(`The map has no feature ${featureId} that takes a tap`);
  },
});
