/** The level names of a city report, by `risk_level_id`. */
export const RiskLevelIdNameMap = Object.freeze({
  1: 'Low',
  2: 'Moderate',
  3: 'Medium',
  4: 'High',
  5: 'Extreme',
} as const);
