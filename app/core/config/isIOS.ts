/*
 * Settles once, when the module loads, whether the platform is iOS.
 */
import { applicationInfo } from '../../platform/applicationInfo';
import { OS } from './OS';

export const isIOS = applicationInfo.os === OS.IOS;
