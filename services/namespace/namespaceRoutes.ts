import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { regionOf } from '../gateway/servicePath';
import type { Store } from '../store/createStore';
import type { Workspace } from '../store/types';

interface Asked {
  Params: { workspace: string };
}

const requireWorkspace = (store: Store, request: FastifyRequest<Asked>): Workspace => {
  const wanted = request.params.workspace.toLowerCase();
  const workspace = store.collections.workspaces.find(
    ({ name, regions }) => name === wanted && regions.includes(regionOf(request as FastifyRequest)),
  );
  if (!workspace) throw new Refusal(404, 'No such workspace');
  return workspace;
};

export const namespaceRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Asked>('/api/v2/Authority/:workspace', async (request) => {
      const { name } = requireWorkspace(store, request);
      return { workspace: name };
    });
    server.get<Asked>('/api/v2/Authority/platform/:workspace', async (request) => {
      const { brand } = requireWorkspace(store, request);
      return { brand };
    });
  };
