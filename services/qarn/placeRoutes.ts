/*
 * Suggests addresses for typed text and finds one by position or by id, for signed-in phones only.
 * The ids it hands out are those that a check-in takes.
 */
import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { requireSession } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import { findAddress, findAddressAt, searchAddresses } from '../world/addresses';

const mostSuggestions = 8;

export const placeRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    // Runs before the handlers of this plugin, so they needn't check the session themselves. The
    // session itself isn't used, hence the void.
    server.addHook('preHandler', async (request) => void requireSession(store, request));
    server.get<{ Querystring: { input?: string } }>('/autocomplete', async ({ query }) =>
      (await searchAddresses(store, query.input ?? '', mostSuggestions)).map((place) => ({
        id: place.place_id,
        description: place.formattedAddress,
      })),
    );
    server.get<{ Params: { latitude: string; longitude: string } }>(
      '/reverse/:latitude/:longitude',
      async ({ params }) => {
        const [lat, lng] = [Number(params.latitude), Number(params.longitude)];
        // Far from every town there is a position but no address.
        const nowhere = {
          place_id: '',
          formattedAddress: `${lat.toFixed(5)}, ${lng.toFixed(5)}`,
          location: { lat, lng },
        };
        return (await findAddressAt(store, [lng, lat])) ?? nowhere;
      },
    );
    // Fastify prefers a fixed path to a parameter, so '/autocomplete' doesn't end up here as an
    // id.
    server.get<{ Params: { id: string } }>('/:id', async ({ params }) => {
      const place = await findAddress(store, params.id);
      if (!place) throw new Refusal(404, 'No such place');
      return place;
    });
  };
