import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { openWorld } from '../world/prepareWorld';
import { cutTile } from './cutTile';
import { finest, type TilePlace, trunk } from './tile';

const readPlace = (texts: string[]): TilePlace => {
  const [zoom = NaN, x = NaN, y = NaN] = texts.map(Number);
  const isThere = [x, y].every((at) => Number.isInteger(at) && at >= 0 && at < 2 ** zoom);
  if (!isThere || !Number.isInteger(zoom) || zoom > finest) throw new Refusal(404, 'No such tile');
  return [zoom, x, y];
};

/** The base map in vector tiles. */
export const tileRoutes: FastifyPluginAsync = async (server) => {
  server.get<{ Params: Record<'z' | 'x' | 'y', string> }>('/:z/:x/:y', async ({ params }, reply) => {
    const place = readPlace([params.z, params.x, params.y]);
    const read = await openWorld();
    const isReady = place[0] < trunk.zoom;
    return reply
      .type('application/x-protobuf')
      .header('cache-control', 'public, max-age=3600')
      .send(isReady ? read(place.join('/')) : Buffer.from(await cutTile(read, place)));
  });
};
