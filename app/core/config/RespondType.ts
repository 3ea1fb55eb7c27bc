/** An ordinary answer, or one that joins a conference bridge. */
export const RespondType = Object.freeze({
  Response: 0,
  CallBridge: 1,
} as const);
export type RespondType = (typeof RespondType)[keyof typeof RespondType];
