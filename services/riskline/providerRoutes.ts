/*
 * Answers requests for country risk reports, Covid reports and the lists they are sorted by. One
 * hook guards all of these routes, and the handlers then build their answers from the shared
 * country, chapter and level tables. The reports also need the gazetteer, which is opened on each
 * request.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { readBearer } from '../gateway/sessions';
import { findIdentity } from '../identity/identityTokens';
import { chapterTitles, describeCountry } from '../riskintelligence/reports/describeCountry';
import { describeCovid } from '../riskintelligence/reports/describeCovid';
import { levelNames, readRisks } from '../riskintelligence/reports/riskLevels';
import type { Store } from '../store/createStore';
import { countries, type Country, findCountry } from '../world/countries';
import { openGazetteer } from '../world/openGazetteer';

/** As the settings of a local deployment have it. */
const providerKey = 'local';

/**
 * Turns an unknown code into a 404, so that the report builders get only a country that exists.
 */
const requireCountry = (code: string): Country => {
  const country = findCountry(code);
  if (!country) throw new Refusal(404, 'No such country');
  return country;
};

/** The risk data's own provider: what its reports are sorted by, and the reports. */
export const providerRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.addHook('preHandler', async (request: FastifyRequest) => {
      // The provider key counts only together with a company header; without that header the same
      // bearer is looked up as an identity token instead.
      const isCustomer =
        readBearer(request) === providerKey && request.headers['x-company-key'] !== undefined;
      if (!isCustomer && !findIdentity(store, readBearer(request)))
        throw new Refusal(401, 'The key is not valid');
    });
    server.get('/v2/client-docs/collections/countries', async () => ({
      countries: countries.map(({ code, iso3, name }) => ({
        id: iso3,
        name,
        code: code.toUpperCase(),
        risk_level: levelNames[readRisks(code).overall],
      })),
    }));
    // Category ids count from 1, so the first chapter title has id 1.
    server.get('/v2/client-docs/collections/categories', async () => ({
      categories: chapterTitles.map((name, at) => ({ id: at + 1, name })),
    }));
    // Level ids count from 0, because readRisks gives its levels as positions in levelNames;
    // sorting that list anew would rename every risk.
    server.get('/v2/client-docs/collections/risk-levels', async () => ({
      risk_levels: levelNames.map((name, id) => ({ id, name })),
    }));
    server.get<{ Params: { code: string } }>('/v2-data/countries/:code/report', async ({ params }) =>
      describeCountry(await openGazetteer(), requireCountry(params.code), store.collections.emergencyNumbers),
    );
    server.get<{ Querystring: { country_codes?: string } }>('/v2/covid-countries', async ({ query }) => {
      const gazetteer = await openGazetteer();
      // Empty parts are dropped: "de,,fr" gives two codes, and a missing parameter gives an empty
      // list. One unknown code refuses the whole request with 404.
      const codes = (query.country_codes ?? '').split(',').filter(Boolean);
      return codes.map((code) => describeCovid(gazetteer, requireCountry(code)));
    });
  };
