export const RISK_LEVELS = Object.freeze({
  UNRATED: 'unrated',
  LOW: 'low',
  MODERATE: 'moderate',
  MEDIUM: 'medium',
  HIGH: 'high',
  EXTREME: 'extreme',
  EMERGENCY: 'emergency',
} as const);
export type RISK_LEVELS = (typeof RISK_LEVELS)[keyof typeof RISK_LEVELS];
