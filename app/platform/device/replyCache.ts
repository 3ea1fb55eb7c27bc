import type { ReplyCache } from './replyCache.types';

/** The phone's network library would write replies to the disk, readable, each with its address and the token in that. */
const headersPast = { 'Cache-Control': 'no-store' };

export const replyCache: ReplyCache = { headersPast, headersPastOthers: headersPast };
