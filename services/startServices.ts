import type { AddressInfo } from 'node:net';

import { createServer } from './createServer';

export interface RunningServices {
  port: number;
  close(): Promise<void>;
}

/** Port 0 takes any free one. Each call has data of its own. */
export const startServices = async ({ port }: { port: number }): Promise<RunningServices> => {
  const server = await createServer();
  await server.listen({ port, host: '0.0.0.0' });
  return {
    port: (server.server.address() as AddressInfo).port,
    close: async () => void (await server.close()),
  };
};
