import { applicationInfo } from '../../platform/applicationInfo';
import { type BrandWord, brandWords } from './brandWords';

const brandsByIdentifier: Readonly<Record<string, BrandWord>> = Object.freeze({
  'com.halvern.alerting': brandWords.HALVERN,
  'com.halvern.ardenix': brandWords.ARDENIX,
  'com.halvern.farovia': brandWords.FAROVIA,
});

export const getBrand = (identifier: string): BrandWord | undefined =>
  Object.hasOwn(brandsByIdentifier, identifier) ? brandsByIdentifier[identifier] : undefined;

/** The brand of this build; none for an unknown application identifier. */
export const Brand = getBrand(applicationInfo.bundleId);
