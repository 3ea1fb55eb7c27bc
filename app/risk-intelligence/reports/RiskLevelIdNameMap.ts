import type { CityReport } from '../shared/riskReports.types';

export const BookmarkStatus = Object.freeze({
  Successful: 1,
  Failed: 2,
  ExceedsMaxLimit: 3,
} as const);
export type BookmarkStatus = (typeof BookmarkStatus)[keyof typeof BookmarkStatus];

/** The level names of a city report, by `risk_level_id`. */
export const RiskLevelIdNameMap = Object.freeze({
  1: 'Low',
  2: 'Moderate',
  3: 'Medium',
  4: 'High',
  5: 'Extreme',
} as const);

export const levelOfCity = ({ risk_level_id: level }: CityReport): string | undefined =>
  RiskLevelIdNameMap[level as keyof typeof RiskLevelIdNameMap];

/** The fields of a city report that are shown as risk rows, in this order. */
export const cityRiskCategories = Object.freeze([
  'health',
  'safety',
  'arrival',
  'calendar',
  'getting_around',
] as const);
