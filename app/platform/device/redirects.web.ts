import type { Redirects } from './redirects.types';

export const redirects: Redirects = { refused: { adapter: 'fetch', maxRedirects: 0 } };
