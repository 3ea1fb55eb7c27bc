/** Values given when the application is built (see app.config.ts); absent ones are undefined. */
export type BuildSettings = Readonly<Record<string, unknown>>;
