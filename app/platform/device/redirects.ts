import { fetch } from 'expo/fetch';

import type { Redirects } from './redirects.types';

/** The phone's own form of a request forgets that it should follow none, so the library has to do without it. */
const env = { fetch, Request: null, Response: null } as unknown as Redirects['refused']['env'];

export const redirects: Redirects = { refused: { adapter: 'fetch', env, maxRedirects: 0 } };
