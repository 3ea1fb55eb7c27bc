/*
 * Builds the server from the given options, lets it listen on every IPv4 interface and hands back
 * the port it got with a way to stop it.
 */
import type { AddressInfo } from 'node:net';

import { createServer, type ServerOptions } from './createServer';

export interface RunningServices {
  port: number;
  close(): Promise<void>;
}

/** Port 0 takes any free one. Each call has data of its own. */
export const startServices = async ({
  port,
  ...options
}: { port: number } & ServerOptions): Promise<RunningServices> => {
  const server = await createServer(options);
  await server.listen({ port, host: '0.0.0.0' }).catch((error: NodeJS.ErrnoException) => {
    throw error.code === 'EADDRINUSE' ? new Error(`Port ${port} is taken; PORT names another one`) : error;
  });
  // The port is read from the bound socket: a caller that asked for 0 could not know the number
  // otherwise.
  return {
    port: (server.server.address() as AddressInfo).port,
    close: async () => void (await server.close()),
  };
};
