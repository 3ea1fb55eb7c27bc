import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { readBearer } from '../../gateway/sessions';
import { requireIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import { airports } from './airports.data';
import { airlines, railCompanies, stations } from './travelObjects.data';

interface TravelObject {
  id: string | number;
  name: string;
  code: string | null;
  country?: string;
  code_type?: string;
  /** Words that it is found by, too. */
  words?: string;
}

const objects: Readonly<Record<string, readonly TravelObject[]>> = {
  airports: [
    ...Object.entries(airports).map(([code, [name, city, country]]) => ({
      id: code,
      name,
      code,
      country,
      code_type: 'IATA',
      words: city,
    })),
    // A field without scheduled flights has no code of its own.
    { id: 'elstree', name: 'London Elstree Aerodrome', code: null, country: 'United Kingdom' },
  ],
  airlines: airlines.map(([code, name]) => ({ id: code, name, code })),
  rail_stations: Object.entries(stations).map(([code, [name, country]]) => ({
    id: code,
    name,
    code,
    country,
    code_type: 'STATION',
  })),
  rail_companies: railCompanies.map((company) => ({ ...company, code: null })),
};

const mostObjects = 20;

const plain = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

const matches =
  (query: string) =>
  ({ name, code, words = '' }: TravelObject): boolean =>
    plain(`${name} ${words} ${code ?? ''}`).includes(query);

interface Asked {
  Querystring: { types?: string; query?: string };
}

/** Finds airports, airlines, railway stations and companies by a part of their names. */
export const objectRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Asked>('/beacon/3/objects', async (request) => {
      requireIdentity(store, readBearer(request as FastifyRequest));
      const { types = '', query = '' } = request.query;
      const found = (objects[types] ?? []).filter(matches(plain(query)));
      return found.slice(0, mostObjects).map(({ words: _words, ...object }) => object);
    });
  };
