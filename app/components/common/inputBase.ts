import { deviceLocale } from '../../platform/deviceLocale';
import { noOutline } from './noOutline';

/** What every text field has in common: it doesn't turn with the layout by itself. */
export const inputBase = { textAlign: deviceLocale.isRTL ? 'right' : 'left', ...noOutline } as const;
