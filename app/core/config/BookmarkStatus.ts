export const BookmarkStatus = Object.freeze({
  Successful: 1,
  Failed: 2,
  ExceedsMaxLimit: 3,
} as const);
export type BookmarkStatus = (typeof BookmarkStatus)[keyof typeof BookmarkStatus];
