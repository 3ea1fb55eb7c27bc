/** Takes the ring away that a browser draws around what has the focus. */
export const noOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;
