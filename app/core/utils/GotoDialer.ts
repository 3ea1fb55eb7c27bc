import { links } from '../../platform/links';
import { isIOS } from '../config/AppConfig';
import { log } from './log';

/** "#" would end the address; the other signs of a number may stand in it. */
const dialable = (number: string): string => number.replace(/[^\d+*#,;]/g, '').replaceAll('#', '%23');

/** Opens the phone's dialer. Numbers come from alerts and services, so only the signs of a number go on. */
export const GotoDialer = (number: string): void => {
  links.open(`${isIOS ? 'telprompt' : 'tel'}://${dialable(number)}`).catch(() => log('DIALER', 'not opened'));
};

/** The dialer of the Farovia support card. */
export const callNativeDailerVyn = GotoDialer;
