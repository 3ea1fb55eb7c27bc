import type { FastifyPluginAsync } from 'fastify';

import type { Store } from '../store/createStore';
import { autocompleteRoutes } from './autocompleteRoutes';
import { geocoderRoutes } from './geocoderRoutes';
import { outlineRoutes } from './outlineRoutes';

/** The three outside services that find places. None of them knows the person. */
export const placeSearchRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    await server.register(geocoderRoutes(store));
    await server.register(outlineRoutes);
    await server.register(autocompleteRoutes(store));
  };
