import type { Battery } from './battery.types';
import { readSettings } from './browser/phoneSettings';

export const battery: Battery = { level: () => Promise.resolve(readSettings().battery) };
