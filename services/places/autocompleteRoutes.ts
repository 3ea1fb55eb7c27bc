/*
 * Answers typed text with landmarks first and stored addresses after them, both cut down to an id
 * and a description. A request without a key is refused before anything is searched.
 */
import type { FastifyPluginAsync } from 'fastify';

import type { Store } from '../store/createStore';
import { searchAddresses } from '../world/addresses';
import { openGazetteer } from '../world/openGazetteer';
import { findLandmarks } from './findLandmarks';

const mostSuggestions = 5;

/** Completes addresses while they are typed. This service tells every refusal with status 200. */
export const autocompleteRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<{ Querystring: { input?: string; key?: string } }>(
      '/maps/api/place/autocomplete/json',
      async ({ query: { input = '', key } }) => {
        if (!key) return { status: 'REQUEST_DENIED', predictions: [] };
        const landmarks = findLandmarks(await openGazetteer(), input).map(({ id, name, address }) => ({
          place_id: `landmark-${id}`,
          description: `${name}, ${address}`,
        }));
        const addresses = (await searchAddresses(store, input, mostSuggestions)).map(
          ({ place_id, formattedAddress: description }) => ({ place_id, description }),
        );
        // Landmarks take their places first: with 2 of them, at most 3 addresses remain, and 5
        // landmarks leave room for none.
        const predictions = [...landmarks, ...addresses].slice(0, mostSuggestions);
        return { status: predictions.length ? 'OK' : 'ZERO_RESULTS', predictions };
      },
    );
  };
