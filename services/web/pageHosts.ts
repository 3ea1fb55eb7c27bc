import type { FastifyRequest } from 'fastify';

const site = 'alerts.localhost';

export type PageHost = { name: 'console'; workspace: string } | { name: 'account' } | { name: 'identity' };

/** Which portal a request is for; undefined for the application itself. */
export const readPageHost = ({ hostname }: FastifyRequest): PageHost | undefined => {
  const [, workspace, name] = /^(?:([\w-]+)\.)?(\w+)\.alerts\.localhost$/.exec(hostname) ?? [];
  if (name === 'console' && workspace) return { name, workspace };
  return !workspace && (name === 'account' || name === 'identity') ? { name } : undefined;
};

/** http://{name}.alerts.localhost, on the port that the request came in by. */
export const pageAddress = ({ port }: FastifyRequest, name: string): string =>
  `http://${name}.${site}${port ? `:${port}` : ''}`;

/** All portals share their cookies; elsewhere, on a bare address, a cookie stays with its host. */
export const cookieScope = ({ hostname }: FastifyRequest): string =>
  `Path=/${hostname.endsWith(`.${site}`) ? `; Domain=${site}` : ''}`;
