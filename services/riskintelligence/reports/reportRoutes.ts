/*
 * Serves four reports over HTTP: on a country, on its COVID-19 rules, on a city by its code and on
 * a city near a point. A hook first demands a subscriber, for all of these routes. The handlers
 * then turn the parameters into a country or town and pass it to a describing function, and an
 * unknown place ends in a 404.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../../gateway/Refusal';
import type { Store } from '../../store/createStore';
import { type Country, findCountry } from '../../world/countries';
import { openGazetteer } from '../../world/openGazetteer';
import { requireSubscriber } from '../riskAccounts';
import { cityCodes } from './cityCodes.data';
import { describeCity } from './describeCity';
import { describeCountry } from './describeCountry';
import { describeCovid } from './describeCovid';

interface Asked {
  Params: { country: string; city: string };
  Querystring: { lat?: string; lon?: string };
}

const reach = 40;
/** Smaller towns have no report. */
const fewestPeople = 50_000;

/**
 * A code of another length than three isn't looked up at all; it gets the same 404 as an unknown
 * one.
 */
const requireCountry = (iso3: string): Country => {
  const country = iso3.length === 3 ? findCountry(iso3) : undefined;
  if (!country) throw new Refusal(404, 'No report on such a country');
  return country;
};

/** Reports on countries and cities, each from the tables of this folder. */
export const reportRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    // Only the refusal matters: when requireSubscriber throws, the handler doesn't run. The
    // account that it returns is dropped.
    server.addHook('preHandler', async (request: FastifyRequest) => void requireSubscriber(store, request));
    server.get<Asked>('/countries/:country', async ({ params }) =>
      describeCountry(
        await openGazetteer(),
        requireCountry(params.country),
        store.collections.emergencyNumbers,
      ),
    );
    server.get<Asked>('/countries/:country/covid-19', async ({ params }) =>
      describeCovid(await openGazetteer(), requireCountry(params.country)),
    );
    server.get<Asked>('/countries/:country/cities/:city', async ({ params }) => {
      const country = requireCountry(params.country);
      const gazetteer = await openGazetteer();
      const code = params.city.toUpperCase();
      // hasOwn accepts only codes of the table itself, not names that every object inherits. The
      // table's id becomes a string for findTown.
      const town = Object.hasOwn(cityCodes, code) ? gazetteer.findTown(String(cityCodes[code])) : undefined;
      // Covers an unknown town and a town of another country. Countries are compared as objects,
      // so the gazetteer and findCountry have to share them.
      if (town?.country !== country) throw new Refusal(404, 'No report on such a city');
      return describeCity(town, gazetteer);
    });
    server.get<Asked>('/cities', async ({ query }) => {
      const gazetteer = await openGazetteer();
      // The point is given as longitude, then latitude, the reverse of the usual spoken order.
      const town = gazetteer.townNear([Number(query.lon), Number(query.lat)], reach, fewestPeople);
      if (!town) throw new Refusal(404, 'No report on a city there');
      return describeCity(town, gazetteer);
    });
  };
