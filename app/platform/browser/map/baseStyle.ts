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
      countries: { type: 'geojson', data: countries, tolerance: 1.5 },
      names: { type: 'geojson', data: names },
    },
    layers: [
      { id: 'water', type: 'background', paint: { 'background-color': water } },
      {
        id: 'land',
        type: 'fill',
        source: 'countries',
        // An outline of the area itself: a layer of lines would cost as much as everything else together.
        paint: { 'fill-color': land, 'fill-outline-color': border },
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
