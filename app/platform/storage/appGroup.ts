import type { AppGroup } from './appGroup.types';

/** Android has no native extensions that would read these records. */
export const appGroup: AppGroup = { write: () => Promise.resolve() };
