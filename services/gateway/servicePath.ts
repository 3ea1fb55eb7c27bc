import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Region } from '../store/types';
import { Refusal } from './Refusal';

export interface ServicePath {
  environment: string;
  group: string;
  /** Below the group, as it was sent. */
  path: string;
  query: string;
}

/** /services/{environment}/{group}/... */
export const readServicePath = (url: string): ServicePath | undefined => {
  const [, environment, group, path = '/', query = ''] =
    /^\/services\/([^/?]+)\/([^/?]+)(\/[^?]*)?(?:\?(.*))?$/.exec(url) ?? [];
  return environment && group ? { environment, group, path, query } : undefined;
};

export const regionOf = ({ url }: FastifyRequest): Region =>
  readServicePath(url)?.environment === 'ProdEU' ? 'ProdEU' : 'Prod';

/** Requests that no service takes. */
export const refuseTheRest = (server: FastifyInstance): void => {
  server.all('/services/*', async ({ method, url }) => {
    throw new Refusal(501, `The local back end doesn't answer ${method} ${url.replace(/\?.*/s, '')}`);
  });
};
