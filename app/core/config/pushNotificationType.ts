import { FeatureType } from './FeatureType';

/** The push data type that opens the SOS timer. */
export const pushNotificationType = Object.freeze({ vizeZiduv: FeatureType.SOSTimer } as const);
