import { alertsFeature } from '../../alerts/feature';
import { authFeature } from '../../auth/feature';
import { checkinFeature } from '../../checkin/feature';
import { dashboardFeature } from '../../dashboard/feature';
import { riskIntelligenceFeature } from '../../risk-intelligence/feature';
import { safetyFeature } from '../../safety/feature';
import { settingsFeature } from '../../settings/feature';
import { travelFeature } from '../../travel/feature';
import type { Feature } from './Feature';

export const features: readonly Feature<object>[] = [
  authFeature,
  alertsFeature,
  dashboardFeature,
  safetyFeature,
  checkinFeature,
  riskIntelligenceFeature,
  travelFeature,
  settingsFeature,
];
