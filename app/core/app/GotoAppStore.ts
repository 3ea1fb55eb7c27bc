import { links } from '../../platform/links';
import { isIOS } from '../config/isIOS';
import { log } from '../utils/log';
import { AppIdentifier } from './AppIdentifier';

/** Opens the application's page in the store. */
export const GotoAppStore = async (): Promise<void> => {
  const page = isIOS ? 'itms-apps://apps.apple.com/app/id' : 'market://details?id=';
  try {
    await links.open(`${page}${AppIdentifier()}`);
  } catch (error) {
    log('APP STORE', String(error));
  }
};
