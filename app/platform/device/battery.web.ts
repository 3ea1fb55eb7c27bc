import { readSettings } from '../browser/phoneSettings';
import type { Battery } from './battery.types';

export const battery: Battery = { level: () => Promise.resolve(readSettings().battery) };
