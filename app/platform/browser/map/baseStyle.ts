import type { StyleSpecification } from 'maplibre-gl';

import type { WorldMap } from './worldMap';

const looks = {
  default: { water: '#B9D9EC', land: '#F3F1EA', border: '#B4AFA3', name: '#5F5B52' },
  street: { water: '#A9CFE6', land: '#E6EAE0', border: '#9DA898', name: '#4E574B' },
};

export type Look = keyof typeof looks;

/** Land, borders and names of the countries: no tiles, no token, and the browser's own letters. */
export const baseStyle = ({ countries, names }: WorldMap, look: Look): StyleSpecification => {
  const { water, land, border, name } = looks[look];
  return {
    version: 8,
    sources: {
      countries: { type: 'geojson', data: countries, tolerance: 0.5 },
      names: { type: 'geojson', data: names },
    },
    layers: [
      { id: 'water', type: 'background', paint: { 'background-color': water } },
      { id: 'land', type: 'fill', source: 'countries', paint: { 'fill-color': land } },
      {
        id: 'borders',
        type: 'line',
        source: 'countries',
        paint: { 'line-color': border, 'line-width': ['interpolate', ['linear'], ['zoom'], 1, 0.4, 8, 1.6] },
      },
      {
        id: 'country-names',
        type: 'symbol',
        source: 'names',
        layout: { 'text-field': ['get', 'name'], 'text-size': 11, 'symbol-sort-key': ['get', 'rank'] },
        paint: { 'text-color': name, 'text-halo-color': land, 'text-halo-width': 1.2 },
      },
    ],
  };
};
