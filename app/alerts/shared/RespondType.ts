export const FollowupType = Object.freeze({
  MultipleChoice: 1,
  Freeform: 2,
} as const);
export type FollowupType = (typeof FollowupType)[keyof typeof FollowupType];

/** An ordinary answer, or one that joins a conference bridge. */
export const RespondType = Object.freeze({
  Response: 0,
  CallBridge: 1,
} as const);
export type RespondType = (typeof RespondType)[keyof typeof RespondType];

/** What a free-form question asks for. There is no 3. */
export const FreeFormType = Object.freeze({
  Time: 1,
  Phone: 2,
  Freeform: 4,
} as const);
export type FreeFormType = (typeof FreeFormType)[keyof typeof FreeFormType];
