import { matchLanguage } from './matchLanguage';
import { setDeviceLocalisation } from './setDeviceLocalisation';
import type { LanguageEntry } from './types';

/** The language of the phone. */
export const setLanguage = async (): Promise<LanguageEntry> => matchLanguage(await setDeviceLocalisation());
