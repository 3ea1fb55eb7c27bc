/** What a free-form question asks for. There is no 3. */
export const FreeFormType = Object.freeze({
  Time: 1,
  Phone: 2,
  Freeform: 4,
} as const);
export type FreeFormType = (typeof FreeFormType)[keyof typeof FreeFormType];
