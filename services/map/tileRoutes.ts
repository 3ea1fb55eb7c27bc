import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { openWorld } from '../world/prepareWorld';
import { cutTile } from './cutTile';
import { finest, trunk } from './tile';

const readPlace = (texts: string[]): [zoom: number, x: number, y: number] => {
  const [zoom = NaN, x = NaN, y = NaN] = texts.map(Number);
  const isThere = [x, y].every((at) => Number.isInteger(at) && at >= 0 && at < 2 ** zoom);
  if (!isThere || !Number.isInteger(zoom) || zoom > finest) throw new Refusal(404, 'No such tile');
  return [zoom, x, y];
};

/** The base map in vector tiles. */
export const tileRoutes: FastifyPluginAsync = async (server) => {
  server.get<{ Params: Record<'z' | 'x' | 'y', string> }>('/:z/:x/:y', async ({ params }, reply) => {
    const [zoom, x, y] = readPlace([params.z, params.x, params.y]);
    const read = await openWorld();
    const steps = 2 ** Math.max(0, zoom - trunk.zoom);
    const kept = read([Math.min(zoom, trunk.zoom), Math.floor(x / steps), Math.floor(y / steps)].join('/'));
    const tile = zoom < trunk.zoom ? kept : await cutTile(String(kept), [zoom, x, y]);
    return reply
      .type('application/x-protobuf')
      .header('cache-control', 'public, max-age=3600')
      .send(tile && Buffer.from(tile));
  });
};
