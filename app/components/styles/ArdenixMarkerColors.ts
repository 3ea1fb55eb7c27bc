/**
 * Gives one marker colour, kept read-only and literal by as const.
 */
export const ArdenixMarkerColors = { color5: '#BC3440' } as const;
