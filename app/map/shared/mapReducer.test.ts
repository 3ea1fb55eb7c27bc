import type { MapFeature } from '../types';
import { addListToPolygon, mapReducer, removeDataToPolygon } from './mapReducer';

const feature = (id: string): MapFeature => ({ type: 'Feature', properties: { id } });

const loaded = mapReducer(
  undefined,
  addListToPolygon({
    marker: { a: feature('a'), b: feature('b'), shouldShowMarker: true },
    polygon: { a: feature('a'), countryPolygon: feature('countryPolygon') },
  }),
);

type State = typeof loaded;
const run = (...actions: Parameters<typeof mapReducer>[1][]): State =>
  actions.reduce<State>((state, action) => mapReducer(state, action), loaded);

it('merges, removes and empties the buckets', () => {
  const merged = run(
    addListToPolygon({ radius: { c: feature('c') } }),
    removeDataToPolygon(['a', 'unknown']),
  );
  expect(Object.values(merged.polygonData).map((bucket) => Object.keys(bucket))).toEqual([
    ['b', 'shouldShowMarker'],
    ['c'],
    ['countryPolygon'],
  ]);
});
