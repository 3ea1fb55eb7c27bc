import type { Fonts } from './fonts.types';

/** The faces are embedded when the application is built (see app.config.ts), and the phone knows its stand-ins. */
export const fonts: Fonts = { load: () => undefined, family: (face) => face };
