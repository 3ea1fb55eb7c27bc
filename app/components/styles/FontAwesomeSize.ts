/** Sizes of the glyphs in AssetConstants. */
export const FontAwesomeSize = { Medium: 16, Default: 24 } as const;
