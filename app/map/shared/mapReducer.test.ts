import type { CollectionType, EventSelection, MapFeature } from '../types';
import {
  addListToPolygon,
  cleanPolygon,
  isRecentEventSelected,
  mapReducer,
  removeDataToPolygon,
  selectEventDetails,
} from './mapReducer';

const feature = (id: string): MapFeature => ({ type: 'Feature', properties: { id } });
const event = (id: string, collectionType?: CollectionType): EventSelection => ({ id, collectionType });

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

const getMarks = ({ polygonData }: State): string[] =>
  Object.entries(polygonData).flatMap(([bucket, features]) =>
    Object.entries(features)
      .filter(([, entry]) => entry !== true && (entry as MapFeature).properties?.isSelected)
      .map(([id]) => `${bucket}.${id}`),
  );

it.each([
  ['the last selection', [event('a', 'marker'), event('b', 'marker')], ['marker.b']],
  ['the same one twice', [event('a', 'marker'), event('a', 'marker')], ['marker.a']],
  ['an area', [event('a', 'polygon')], ['polygon.a']],
  ['nothing after a clear', [event('a', 'marker'), null], []],
  ['no country', [event('countryPolygon', 'polygon')], []],
  ['nothing without a bucket', [event('a')], []],
  ['nothing that the map lost', [event('gone', 'radius')], []],
  ['nothing under the mark of a searched place', [event('shouldShowMarker', 'marker')], []],
])('marks %s', (_case, selections, marks) => {
  const state = run(...selections.map((selection) => selectEventDetails(selection)));
  expect(getMarks(state)).toEqual(marks);
  expect(state.eventDetails).toEqual(selections.at(-1));
});

it('leaves every mark as it is while a recent event is selected', () => {
  const state = run(
    selectEventDetails(event('a', 'marker')),
    isRecentEventSelected(true),
    selectEventDetails(event('b', 'marker')),
    selectEventDetails(null),
  );
  expect(getMarks(state)).toEqual(['marker.a']);
  expect(state.eventDetails).toBeNull();
});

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
  expect(mapReducer(merged, cleanPolygon()).polygonData).toEqual({ marker: {}, radius: {}, polygon: {} });
});
