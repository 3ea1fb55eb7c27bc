/** The phone makes its styles natively. */
export const styleSheets = { areMadeOnDemand: (): void => undefined };
