/*
 * Lists what happened in one country over the last days. The country's name leads to its cities,
 * and listEventsIn works out the events of each for the whole period. If the store has its own
 * events, these are used instead and narrowed by country only. Both ways end in the same sorting
 * and description.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../../gateway/Refusal';
import { readBearer } from '../../gateway/sessions';
import { requireIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import { type Country, findCountryByName } from '../../world/countries';
import { openGazetteer } from '../../world/openGazetteer';
import { describeRecent } from './describeEvent';
import { secondsNow } from './listEvents';
import { listEventsIn } from './liveEvents';
import { watchedCities, type WatchedCity } from './watchedCities.data';

interface Asked {
  Querystring: { country?: string; previous_days?: string };
}

const day = 86400;
const usualDays = 30;
const mostDays = 90;

/** Countries without a watched city are known by their three largest towns. */
const citiesOf = async (country: Country): Promise<WatchedCity[]> => {
  // One watched city is enough to leave the gazetteer unopened. The towns taken from there instead
  // count as not busy, and the live list doesn't include them, since it goes through
  // watchedCities.
  const watched = watchedCities.filter((city) => city.country === country.code);
  if (watched.length) return watched;
  const towns = (await openGazetteer()).townsOf(country).slice(0, 3);
  // The gazetteer gives the longitude first, so the pair is taken apart by position here.
  return towns.map(({ name, at: [longitude, latitude] }) => ({
    name,
    country: country.code,
    latitude,
    longitude,
    isBusy: false,
  }));
};

/** What happened in a country in the last days, newest first. */
export const recentAlertRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Asked>('/beacon/3/reports/recent_alerts', async (request) => {
      requireIdentity(store, readBearer(request as FastifyRequest));
      const { country: name = '', previous_days } = request.query;
      const country = findCountryByName(name);
      if (!country) throw new Refusal(404, 'No such country');
      // A missing or unreadable number, and also 0, gives 30 days. So 7 stays 7, and 120 becomes
      // 90.
      const days = Math.min(Number(previous_days) || usualDays, mostDays);
      const now = secondsNow();
      const events = store.collections.riskEvents?.filter((event) => event.country === country.code);
      const known =
        events ?? (await citiesOf(country)).flatMap((city) => listEventsIn(city, now - days * day, now));
      // Sorting in place leaves the store's list alone, because filter has already made a new
      // array.
      return known.sort((one, other) => other.start - one.start).map(describeRecent);
    });
  };
