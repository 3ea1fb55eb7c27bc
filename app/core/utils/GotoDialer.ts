import { links } from '../../platform/device/links';
import { isIOS } from '../config/AppConfig';
import { ports } from '../ports';
import { toDialable } from './toDialable';

/** Opens the phone's dialer, with a number as it is written anywhere. */
export const GotoDialer = (text: string): void => {
  const number = toDialable(text);
  if (!number) return ports.tellLinkFailed();
  // "#" would end the address.
  const address = `${isIOS ? 'telprompt' : 'tel'}://${number.replaceAll('#', '%23')}`;
  links.open(address).catch(() => ports.tellLinkFailed());
};

/** The dialer of the Farovia support card. */
export const callNativeDailerVyn = GotoDialer;
