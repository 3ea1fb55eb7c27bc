import type { TextDefaults } from './textDefaults.types';

/** A browser page doesn't follow the system's text size. */
export const textDefaults: TextDefaults = { extend: () => undefined };
