import type { ServiceTime } from '../../core/utils/dateTimeUtils';
import { utcInstantOf } from '../../core/utils/instantOf';

const filetimeOf1970 = 116444736000000000;

/**
 * The 100-nanosecond intervals since 1601. So large a number is exact only as a multiple of 16, which all
 * whole milliseconds give.
 */
export const toFiletimeFromDate = (time: ServiceTime): number => utcInstantOf(time) * 10000 + filetimeOf1970;
