import type { ReplyCache } from './replyCache.types';

/** The phone keeps nothing. */
export const replyCache: ReplyCache = { headersPast: {} };
