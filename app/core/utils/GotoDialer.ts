import { links } from '../../platform/device/links';
import { isIOS } from '../config/AppConfig';
import { ports } from '../ports';

/** The keys of a telephone from 2 to 9. */
const keys = ['ABC', 'DEF', 'GHI', 'JKL', 'MNO', 'PQRS', 'TUV', 'WXYZ'];

const keyOf = (letter: string): string =>
  String(keys.findIndex((letters) => letters.includes(letter.toUpperCase())) + 2);

/** "555 0100 ext. 12": a comma is the pause before an extension. */
const extension = /(?<=\d)\s*(?:ext\.?|x)\s*(?=\d+\s*$)/i;

/** Before a number "*" and "#" are orders to the network, such as one that forwards all calls. Behind it they are codes. */
const beforeNumber = /^(\+?)[+*#,;]*/;

/** "#" would end the address; the other signs of a number may stand in it. */
const dialable = (text: string): string => {
  const [number = ''] = text.split('?');
  return number
    .replace(extension, ',')
    .replace(/[a-z]/gi, keyOf)
    .replace(/[^\d+*#,;]/g, '')
    .replace(beforeNumber, '$1')
    .replaceAll('#', '%23');
};

/**
 * Opens the phone's dialer. Numbers come from alerts and services, so only the signs of a number go on; letters
 * are dialled by their keys, as in "+1 800-FLOWERS".
 */
export const GotoDialer = (number: string): void => {
  links.open(`${isIOS ? 'telprompt' : 'tel'}://${dialable(number)}`).catch(() => ports.tellLinkFailed());
};

/** The dialer of the Farovia support card. */
export const callNativeDailerVyn = GotoDialer;
