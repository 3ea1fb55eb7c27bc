import type { LocaleTable } from '../types';
import { names } from './names/ar_AE';

export const ar_AE: LocaleTable = {
  ...names,
  SOSTimer: 'Vize Ziduv',
  sosTimerTitle: 'VIZE ZIDUV',
};
