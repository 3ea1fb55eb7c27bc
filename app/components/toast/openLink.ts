import { localeStrings } from '../../localization/localeStrings';
import { links } from '../../platform/device/links';
import { showToast } from './toasts';

export const tellLinkFailed = (): void => showToast('error', localeStrings.genericErrorMessage);

/** Hands an address to the phone. The person hears when no application takes it. */
export const openLink = (url: string): void => void links.open(url).catch(tellLinkFailed);
