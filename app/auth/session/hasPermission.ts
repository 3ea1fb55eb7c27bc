import type { FeatureType } from '../../core/config/FeatureType';

/** Whether a profile's features hold a bit. */
export const hasPermission = (profile: { features?: number | null }, feature: FeatureType): boolean =>
  ((profile.features ?? 0) & feature) > 0;
