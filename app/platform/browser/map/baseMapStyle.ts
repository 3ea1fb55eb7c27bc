import type { ExpressionSpecification, LayerSpecification, StyleSpecification } from 'maplibre-gl';

import { townColour } from '../../views/townColour';
import { groundPictures } from './groundPictures';

const looks = {
  default: {
    ground: '#EDEBE4',
    land: '#F8F7F2',
    town: townColour,
    water: '#C2DCEA',
    coast: '#8DB4CB',
    border: '#B3AB9C',
    name: '#45413A',
    country: '#8A8273',
  },
  street: {
    ground: '#E3E6DE',
    land: '#ECEFE6',
    town: '#DEE1D5',
    water: '#B4D3E3',
    coast: '#85AEC4',
    border: '#A7AF9F',
    name: '#3F463C',
    country: '#7E8876',
  },
};

export type Look = keyof typeof looks;
type Colours = (typeof looks)[Look];

const byZoom = (...steps: [zoom: number, value: unknown][]): ExpressionSpecification =>
  ['interpolate', ['linear'], ['zoom'], ...steps.flat()] as ExpressionSpecification;

/** Larger places have larger names. */
const bySize = (...sizes: [people: number, size: number][]): ExpressionSpecification =>
  ['interpolate', ['linear'], ['get', 'population'], ...sizes.flat()] as ExpressionSpecification;

const world = (layer: string) => ({ source: 'world', 'source-layer': layer });

const evenFrom = 10;

const drawGround = ({ ground, land, town, water, coast, border }: Colours): LayerSpecification[] => [
  // Where a part of the world hasn't come, there is neither land nor sea.
  { id: 'ground', type: 'background', paint: { 'background-color': ground } },
  { id: 'sea', type: 'fill', ...world('sea'), paint: { 'fill-color': water } },
  // The outlines of towns are made for maps of whole regions. From close by all land is alike.
  {
    id: 'land',
    type: 'fill',
    ...world('land'),
    paint: { 'fill-color': byZoom([evenFrom - 1, land], [evenFrom, town]) },
  },
  {
    id: 'towns',
    type: 'fill',
    ...world('built'),
    maxzoom: evenFrom,
    paint: { 'fill-color': town, 'fill-opacity': byZoom([6, 0], [7, 1]) },
  },
  // Where names grow rare, the grain of the land shows that the map moves.
  {
    id: 'grain',
    type: 'fill',
    ...world('land'),
    minzoom: 12,
    paint: { 'fill-pattern': groundPictures.grain.id, 'fill-opacity': byZoom([12, 0], [13, 1]) },
  },
  {
    id: 'borders',
    type: 'line',
    ...world('countries'),
    paint: { 'line-color': border, 'line-width': byZoom([1, 0.5], [6, 1], [12, 1.6]) },
  },
  {
    id: 'rivers',
    type: 'line',
    ...world('rivers'),
    minzoom: 3,
    // They are drawn for maps of whole regions: from close by they would run through the wrong streets.
    maxzoom: 9,
    paint: {
      'line-color': water,
      'line-width': byZoom([3, 0.6], [8, 2]),
      'line-opacity': byZoom([8, 1], [9, 0]),
    },
  },
  // It covers what reaches beyond the coast: borders, and the land of towns.
  { id: 'water', type: 'fill', ...world('water'), paint: { 'fill-color': water } },
  {
    id: 'coast',
    type: 'line',
    ...world('land'),
    paint: { 'line-color': coast, 'line-width': byZoom([1, 0.4], [6, 0.8], [12, 1.4]) },
  },
];

const written = (colour: string, land: string) => ({
  'text-color': colour,
  'text-halo-color': land,
  'text-halo-width': 1.4,
});

const byPopulation: ExpressionSpecification = ['-', ['get', 'population']];

/** Faces of the application: `createMap` waits for them. */
export const mapFonts = { regular: 'Lato-Regular', bold: 'Lato-Bold' };
const isCity: ExpressionSpecification = ['>=', ['get', 'population'], 300_000];
const townFont: ExpressionSpecification = [
  'case',
  isCity,
  ['literal', [mapFonts.bold]],
  ['literal', [mapFonts.regular]],
];

/** A name goes beside what stands on its town: a marker, or the person. */
const besideMarkers: (string | [number, number])[] = [
  'center',
  [0, 0],
  'top',
  [0, 1.1],
  'bottom',
  [0, -1.1],
  'left',
  [1.1, 0],
  'right',
  [-1.1, 0],
];

/** Seen from afar a town is a dot with its name beside it. From close by the name stands on it. */
const dotsUntil = 9;

const drawNames = ({ name, country, land }: Colours): LayerSpecification[] => [
  {
    id: 'town-names',
    type: 'symbol',
    ...world('places'),
    minzoom: dotsUntil,
    layout: {
      'text-field': ['get', 'name'],
      'text-size': bySize([0, 12], [20_000, 13], [300_000, 16], [3_000_000, 20]),
      'text-padding': 4,
      'text-max-width': 8,
      'text-font': townFont,
      'text-variable-anchor-offset': besideMarkers,
      'symbol-sort-key': byPopulation,
    },
    paint: written(name, land),
  },
  {
    id: 'town-dots',
    type: 'symbol',
    ...world('places'),
    maxzoom: dotsUntil,
    layout: {
      'icon-image': groundPictures.dot.id,
      'icon-size': bySize([100_000, 0.7], [5_000_000, 1]),
      'text-field': ['get', 'name'],
      'text-size': bySize([0, 11], [300_000, 12.5], [3_000_000, 14]),
      'text-font': townFont,
      'text-variable-anchor': ['top', 'bottom', 'left', 'right'],
      'text-radial-offset': 0.45,
      'text-padding': 4,
      'symbol-sort-key': byPopulation,
    },
    paint: written(name, land),
  },
  {
    id: 'country-names',
    type: 'symbol',
    ...world('names'),
    maxzoom: 7,
    layout: {
      'text-field': ['get', 'name'],
      'text-size': [
        'interpolate',
        ['linear'],
        ['zoom'],
        1,
        ['interpolate', ['linear'], ['get', 'area'], 1, 9, 1000, 11],
        6,
        ['interpolate', ['linear'], ['get', 'area'], 1, 12, 1000, 20],
      ],
      'text-font': [mapFonts.regular],
      'text-letter-spacing': 0.12,
      'text-max-width': 7,
      'text-transform': 'uppercase',
      'symbol-sort-key': ['-', ['get', 'area']],
    },
    paint: written(country, land),
  },
];

/** Coasts, borders and places, as tiles of the machine that also serves the application. Names need no glyphs. */
export const baseMapStyle = (look: Look): StyleSpecification => ({
  version: 8,
  sources: {
    world: {
      type: 'vector',
      tiles: [`${window.location.origin}/tiles/{z}/{x}/{y}`],
      maxzoom: 15,
      attribution: 'GeoNames',
    },
  },
  layers: [...drawGround(looks[look]), ...drawNames(looks[look])],
});
