import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { links } from '../../platform/device/links';
import { showToast } from './toasts';

export const tellLinkFailed = (): void => showToast('error', localeStrings.genericErrorMessage);

/** "tel:%2B44…" */
const decode = (text: string): string =>
  text.replace(/%([\da-f]{2})/gi, (_sign, code: string) => String.fromCharCode(parseInt(code, 16)));

/** Hands an address to the phone. The person hears when no application takes it. */
export const openLink = (url: string): void => {
  const [, number] = /^tel:(.*)/i.exec(url) ?? [];
  if (number !== undefined) GotoDialer(decode(number));
  else void links.open(url).catch(tellLinkFailed);
};
