import { chance } from '../../world/chance';
import type { CountryCode } from '../../world/countryNames.data';
import type { WorldPlace } from '../../world/worldPlace';
import { countryRisks } from './countryRisks.data';

export const levelNames = ['Unrated', 'Low', 'Moderate', 'Medium', 'High', 'Extreme'] as const;

export interface CountryRisks {
  /** From 1 to 5: politics, unrest, crime, nature and health, travel. None where the service has no report. */
  levels: number[];
  overall: number;
  dangers: string[];
  diseases: string[];
}

const letters = (text = ''): string[] => text.split('').filter((letter) => letter !== '-');

/** The worst of the levels counts twice. */
export const readRisks = (code: CountryCode): CountryRisks => {
  const [levels, dangers, diseases] = countryRisks[code].split(' ').map(letters);
  const numbers = (levels ?? []).map(Number);
  const sum = numbers.reduce((total, level) => total + level, Math.max(...numbers, 0));
  const overall = Math.round(sum / (numbers.length + 1));
  return { levels: numbers, overall, dangers: dangers ?? [], diseases: diseases ?? [] };
};

/** A town is as safe as its country, a little safer or a little less so. */
export const levelOfTown = ({ id, country }: WorldPlace): number => {
  const { overall } = readRisks(country.code);
  const difference = Math.round(chance(`risk ${id}`) * 2.4 - 1.2);
  return overall && Math.min(5, Math.max(1, overall + difference));
};
