import type { Animation } from './animation.types';

export const animation: Animation = { useNativeDriver: true };
