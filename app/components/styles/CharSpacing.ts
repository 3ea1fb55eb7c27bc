/**
 * Names a single character spacing, fixed as the literal type 1.
 */
export const CharSpacing = { ButtonText: 1 } as const;
