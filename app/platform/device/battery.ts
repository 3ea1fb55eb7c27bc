import { getBatteryLevelAsync } from 'expo-battery';

import type { Battery } from './battery.types';

export const battery: Battery = { level: () => getBatteryLevelAsync() };
