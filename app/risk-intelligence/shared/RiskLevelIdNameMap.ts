import type { CityReport } from './riskReports.types';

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
