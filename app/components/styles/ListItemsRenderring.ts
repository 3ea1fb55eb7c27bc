/** How much of a long list is drawn first, and then at a time. */
export const ListItemsRenderring = { InitialNumberToLoad: 50, MaxToRendere: 30 } as const;
