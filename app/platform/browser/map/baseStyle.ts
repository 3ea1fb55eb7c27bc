import type { ExpressionSpecification, LayerSpecification, StyleSpecification } from 'maplibre-gl';

import { gridPicture } from './gridPicture';

const looks = {
  default: { water: '#B9D9EC', land: '#F3F1EA', border: '#B4AFA3', name: '#5F5B52', town: '#8F794A' },
  street: { water: '#A9CFE6', land: '#E6EAE0', border: '#9DA898', name: '#4E574B', town: '#5F7348' },
};

export type Look = keyof typeof looks;

const highestZoom = 22;

/** The disc keeps its size on the ground: it doubles with every step of the zoom. */
const discRadius: ExpressionSpecification = [
  'interpolate',
  ['exponential', 2],
  ['zoom'],
  0,
  ['get', 'disc'],
  highestZoom,
  ['*', ['get', 'disc'], 2 ** highestZoom],
];

const [fullDisc, goneDisc, discOpacity] = [200, 600, 0.08];

/** A disc that fills the screen goes: it would appear and vanish with the tile that holds its centre. */
const fadingOpacity = (zoom: number): ExpressionSpecification => [
  'interpolate',
  ['linear'],
  ['*', ['get', 'disc'], 2 ** zoom],
  fullDisc,
  discOpacity,
  goneDisc,
  0,
];

const everyZoom = Array.from({ length: highestZoom }, (_, zoom) => zoom);

/** Larger places have larger names. */
const nameSize: ExpressionSpecification = [
  'interpolate',
  ['linear'],
  ['get', 'population'],
  0,
  10.5,
  100_000,
  12,
  3_000_000,
  15,
];

const layersOf = ({ water, land, border, name, town }: (typeof looks)[Look]): LayerSpecification[] => [
  { id: 'water', type: 'background', paint: { 'background-color': water } },
  {
    id: 'land',
    type: 'fill',
    source: 'world',
    'source-layer': 'countries',
    paint: { 'fill-color': land, 'fill-outline-color': border },
  },
  {
    id: 'towns',
    type: 'circle',
    source: 'world',
    'source-layer': 'places',
    paint: {
      'circle-color': town,
      'circle-opacity': [
        'interpolate',
        ['linear'],
        ['zoom'],
        ...everyZoom.flatMap((zoom) => [zoom, fadingOpacity(zoom)]),
      ] as ExpressionSpecification,
      'circle-blur': 0.6,
      'circle-radius': discRadius,
    },
  },
  // Where names grow rare, lines show that the map moves.
  { id: 'grid', type: 'background', minzoom: 13, paint: { 'background-pattern': gridPicture.id } },
  {
    id: 'place-names',
    type: 'symbol',
    source: 'world',
    'source-layer': 'places',
    layout: {
      'text-field': ['get', 'name'],
      'text-size': nameSize,
      'text-padding': 6,
      'symbol-sort-key': ['-', ['get', 'population']],
    },
    paint: { 'text-color': name, 'text-halo-color': land, 'text-halo-width': 1.4 },
  },
  {
    id: 'country-names',
    type: 'symbol',
    source: 'world',
    'source-layer': 'names',
    maxzoom: 7,
    layout: {
      'text-field': ['get', 'name'],
      'text-size': 12,
      'text-letter-spacing': 0.08,
      'text-transform': 'uppercase',
      'symbol-sort-key': ['-', ['get', 'area']],
    },
    paint: { 'text-color': name, 'text-halo-color': land, 'text-halo-width': 1.4 },
  },
];

/** Coasts, borders and places, as tiles of the machine that also serves the application. Names need no glyphs. */
export const baseStyle = (look: Look): StyleSpecification => ({
  version: 8,
  sources: {
    world: {
      type: 'vector',
      tiles: [`${window.location.origin}/tiles/{z}/{x}/{y}`],
      maxzoom: 15,
      attribution: 'GeoNames',
    },
  },
  layers: layersOf(looks[look]),
});
