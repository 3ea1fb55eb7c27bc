/** Where the person is while the developer's mock weather is on. */
export const mockCenterPosition = { longitude: -122.406417, latitude: 37.785834 } as const;
