export const FollowupType = Object.freeze({
  MultipleChoice: 1,
  Freeform: 2,
} as const);
export type FollowupType = (typeof FollowupType)[keyof typeof FollowupType];
