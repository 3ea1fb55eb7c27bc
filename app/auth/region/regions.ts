/*
 * Ties both production environments to the text keys of their labels.
 */
import { Environment } from '../../core/config/Environment';
import type { TextKey } from '../../localization/types';

export interface Region {
  key: number;
  name: 'Prod' | 'ProdEU';
  env: Environment;
  textKey: TextKey;
}

/**
 * The tuple type guarantees a first entry, which `useRegionChoice` falls back to.
 */
export const regions: readonly [Region, Region] = [
  { key: 0, name: 'Prod', env: Environment.Prod, textKey: 'countryCodeNameUS' },
  { key: 1, name: 'ProdEU', env: Environment.ProdEU, textKey: 'countryCodeNameGB' },
];
