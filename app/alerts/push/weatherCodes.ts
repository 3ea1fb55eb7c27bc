import { weatherCategories, weatherPhenomena, weatherSignificances } from './weatherCodes.data';

// A code without a name stays as it came: no subscription has a switch for it.

export const getCategoryById = (code?: number | string): string =>
  weatherCategories[Number(code)] ?? String(code);

export const getPhenomenaByCode = (code = ''): string => weatherPhenomena[code.toUpperCase()] ?? code;

export const getSignificanceByCode = (code = ''): string => weatherSignificances[code.toUpperCase()] ?? code;
