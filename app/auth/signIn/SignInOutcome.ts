/** How a sign-in by code ended. */
export type SignInOutcome = 'signedIn' | 'hasToChoose' | 'refused' | 'failed' | 'noReply';
