import type { FastifyPluginAsync } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { requireSession } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import type { Place } from '../store/types';

const mostSuggestions = 8;
const kilometresPerDegree = 111;
const reach = 50;

const search = (places: Place[], text: string): Place[] => {
  const words = text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);
  const holdsAll = ({ formattedAddress }: Place) =>
    words.every((word) => formattedAddress.toLowerCase().includes(word));
  return words.length ? places.filter(holdsAll).slice(0, mostSuggestions) : [];
};

/** Good enough to tell which of two places is nearer. */
const distance = ({ location }: Place, lat: number, lng: number): number =>
  Math.hypot(location.lat - lat, (location.lng - lng) * Math.cos((lat * Math.PI) / 180)) *
  kilometresPerDegree;

/** Far from every known place there is a position but no address. */
const findNearest = (places: Place[], lat: number, lng: number) => {
  const [nearest] = places
    .filter((place) => distance(place, lat, lng) < reach)
    .sort((one, other) => distance(one, lat, lng) - distance(other, lat, lng));
  return nearest ?? { place_id: '', formattedAddress: `${lat}, ${lng}`, location: { lat, lng } };
};

export const placeRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.addHook('preHandler', async (request) => void requireSession(store, request));
    server.get<{ Querystring: { input?: string } }>('/autocomplete', async ({ query }) =>
      search(store.collections.places, query.input ?? '').map((place) => ({
        id: place.place_id,
        description: place.formattedAddress,
      })),
    );
    server.get<{ Params: { latitude: string; longitude: string } }>(
      '/reverse/:latitude/:longitude',
      async ({ params }) =>
        findNearest(store.collections.places, Number(params.latitude), Number(params.longitude)),
    );
    server.get<{ Params: { id: string } }>('/:id', async ({ params }) => {
      const place = store.collections.places.find(({ place_id: id }) => id === params.id);
      if (!place) throw new Refusal(404, 'No such place');
      return place;
    });
  };
