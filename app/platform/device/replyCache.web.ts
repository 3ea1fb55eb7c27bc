import type { ReplyCache } from './replyCache.types';

export const replyCache: ReplyCache = {
  /** A browser has the second request to an address wait for the first one's reply: 20 seconds, when that one hangs. */
  headersPast: { 'Cache-Control': 'no-cache' },
  /** They refuse a browser's request with a header that they don't know. */
  headersPastOthers: {},
};
