/** The phone has all code in one bundle. */
export const sharedCode = { comesOnDemand: (): void => undefined };
