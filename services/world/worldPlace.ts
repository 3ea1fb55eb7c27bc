import type { Country } from './countries';

export interface WorldPlace {
  kind: 'country' | 'region' | 'place';
  id: string;
  name: string;
  /** The name of the region where a town lies. */
  region: string;
  country: Country;
  people: number;
  /** longitude, latitude */
  at: [number, number];
  isCapital: boolean;
}

/** With region and country, as one writes it on a letter. */
export const fullNameOf = ({ kind, name, region, country }: WorldPlace): string => {
  const parts = kind === 'country' ? [name] : [name, region, country.name];
  return [...new Set(parts)].filter(Boolean).join(', ');
};

const kilometresPerDegree = 111.2;

/** Good enough to tell which of two places is nearer. */
export const kilometresBetween = ([x1, y1]: [number, number], [x2, y2]: [number, number]): number =>
  Math.hypot(y1 - y2, (x1 - x2) * Math.cos(((y1 + y2) * Math.PI) / 360)) * kilometresPerDegree;
