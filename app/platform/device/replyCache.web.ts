import type { ReplyCache } from './replyCache.types';

/** A browser has the second request to an address wait for the first one's reply: 20 seconds, when that one hangs. */
export const replyCache: ReplyCache = { headersPast: { 'Cache-Control': 'no-cache' } };
