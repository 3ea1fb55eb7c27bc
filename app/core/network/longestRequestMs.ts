/** A connection can die without a word: nobody waits for it any longer than this. */
export const longestRequestMs = 60_000;
