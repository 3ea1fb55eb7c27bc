import { ports } from '../ports';
import type { AppThunk } from '../store/types';

/** Where a country lies, for a person whose phone gives no position; null when nobody knows. */
export const doGetPositionFromCountryName =
  (name: string): AppThunk<ReturnType<typeof ports.geocodeAddress>> =>
  () =>
    ports.geocodeAddress(name);
