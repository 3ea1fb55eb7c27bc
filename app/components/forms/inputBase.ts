import { deviceLocale } from '../../platform/device/deviceLocale';

/** Takes the ring away that a browser draws around what has the focus. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

/** What every text field has in common: it doesn't turn with the layout by itself. */
export const inputBase = {
  textAlign: deviceLocale.isRTL ? 'right' : 'left',
  // A browser gives a field the width of twenty letters; in a wide face they push the buttons beside it away.
  minWidth: 0,
  // A phone has a margin of its own.
  padding: 0,
  ...noOutline,
} as const;
