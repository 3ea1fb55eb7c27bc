import { watchIdentity } from '../auth/session/watchIdentity';
import { setEnvironmentUrls } from '../core/config/setEnvironmentUrls';
import { keptFacts } from '../core/known/keptFacts';
import { restoreSent } from '../core/sent/keepSent';
import { session } from '../core/session/session';
import { readAccountId } from '../core/settings/readStoredJson';
import { restoreSettings } from '../core/settings/settingsService';
import { currentStore } from '../core/store/currentStore';
import { attempt } from '../core/utils/attempt';
import { getLanguageCodes } from '../localization/languageService';
import { restoreLanguage, restoreRights, restoreTraveller, restoreVersion } from './restorePhone';

const step = (name: string, work: () => unknown): Promise<boolean> => attempt(`PHONE: ${name}`, work);

/** Reads what lies on the phone, in the order in which one part needs another. Nothing of it waits for a network. */
export const readPhone = async (): Promise<void> => {
  const { dispatch } = currentStore;
  const slowReads = [
    step('session', session.restore),
    step('what was sent', () => dispatch(restoreSent())),
    step('what is known', async () => keptFacts.restore(await readAccountId())),
  ];
  await step('base addresses', setEnvironmentUrls);
  await step('version', restoreVersion);
  await step('languages', () => dispatch(getLanguageCodes()));
  await step('language', restoreLanguage);
  await step('settings', () => dispatch(restoreSettings()));
  await step('traveller', restoreTraveller);
  watchIdentity();
  await Promise.all(slowReads);
  await step('rights', restoreRights);
};
