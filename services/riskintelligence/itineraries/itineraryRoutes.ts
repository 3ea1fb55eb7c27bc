/*
 * Turns the repeating trips into dated itineraries at each request and stores nothing. For the
 * list, listItineraries goes through the week numbers around the time asked for, planTrip gives
 * each trip its dates, and those outside the time drop out. The week number is part of the
 * itinerary's id, which is how the second route builds the same itinerary again. Times are Unix
 * seconds.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { clock } from '../../gateway/clock';
import { Refusal } from '../../gateway/Refusal';
import type { Store } from '../../store/createStore';
import { riskAccountIdOf } from '../riskAccounts';
import { requireRivoAccount } from '../rivoTokens';
import { airports } from './airports.data';
import { type Trip, trips } from './itineraries.data';

interface Asked {
  Params: { accountId: string };
  Querystring: { time_start?: string; time_end?: string };
}

const hour = 3600;
const week = 7 * 24 * hour;
/** The first Monday of 1970. */
const firstMonday = 4 * 24 * hour;

/**
 * Coordinates go out as text, with the longitude in n and the latitude in t.
 */
const point = (latitude: number, longitude: number) => ({ n: String(longitude), t: String(latitude) });

/**
 * A code that isn't in the table doesn't fail: it gives an airport at latitude 0 and longitude 0,
 * which would also stretch the bounds of the trip.
 */
const airport = (code: string) => {
  const [name = '', city = '', country = '', latitude = 0, longitude = 0] = airports[code] ?? [];
  return { name, city, country, location: point(latitude, longitude) };
};

/**
 * In a point n is the longitude, but in the result it is the northern edge. The trip between
 * London and Singapore gives w -0.4543, e 103.9915, s 1.3644 and n 51.47.
 */
const boundsOf = (points: { n: string; t: string }[]) => {
  const [longitudes, latitudes] = [points.map(({ n }) => Number(n)), points.map(({ t }) => Number(t))];
  return {
    e: Math.max(...longitudes),
    n: Math.max(...latitudes),
    s: Math.min(...latitudes),
    w: Math.min(...longitudes),
  };
};

/** The trip as it begins in a given week. */
const planTrip = (trip: Trip, weekNumber: number) => {
  // Week 0 begins on 5 January 1970. Week 2 with weekday 1 gives 345600 + 1209600 + 86400 =
  // 1641600, which is Tuesday, 20 January 1970.
  const start = firstMonday + weekNumber * week + trip.weekday * 24 * hour;
  // Hours may be fractions such as 7.5; rounding keeps the result in whole seconds.
  const at = (hours: number): number => start + Math.round(hours * hour);
  const id = `${trip.id}-${weekNumber}`;
  // Only a later flight that lands where the first one departed is a return flight. For Boston,
  // London, Paris and back to Boston, that is the third.
  const flights = trip.flights.map(({ from, to, airline, number, departs, arrives }, index) => {
    const [departure, arrival] = [airport(from), airport(to)];
    return {
      id: `${id}-flight-${index + 1}`,
      itinerary_id: id,
      departure_ts: at(departs),
      arrival_ts: at(arrives),
      departure_airport: from,
      departure_name: departure.name,
      arrival_airport: to,
      arrival_name: arrival.name,
      arrival_city: arrival.city,
      arrival_country: arrival.country,
      airline_name: airline,
      flight_number: number,
      locator: trip.locator,
      return_flight: index > 0 && to === trip.flights[0]?.from ? 1 : 0,
      departure_location: departure.location,
      arrival_location: arrival.location,
    };
  });
  // The stay's id has the week number in it, the hotel's id doesn't, so the same hotel keeps its
  // id from one departure to the next.
  const hotel_stays = trip.stays.map(
    ({ hotel, address, phone, latitude, longitude, from, until }, index) => ({
      id: `${id}-stay-${index + 1}`,
      hotel_id: `${trip.id}-hotel-${index + 1}`,
      name: hotel,
      address,
      phone_raw: phone,
      start_ts: at(from),
      end_ts: at(until),
      location: point(latitude, longitude),
    }),
  );
  const points = [
    ...flights.flatMap(({ departure_location, arrival_location }) => [departure_location, arrival_location]),
    ...hotel_stays.map(({ location }) => location),
  ];
  return { id, name: trip.name, bounds: boundsOf(points), flights, hotel_stays };
};

type Itinerary = ReturnType<typeof planTrip>;

/**
 * Stays count as well as flights, because a trip may have no flights, like the conference in New
 * York.
 */
const timesOf = ({ flights, hotel_stays }: Itinerary): number[] => [
  ...flights.flatMap(({ departure_ts, arrival_ts }) => [departure_ts, arrival_ts]),
  ...hotel_stays.flatMap(({ start_ts, end_ts }) => [start_ts, end_ts]),
];

/** Those that touch the time asked for. */
const listItineraries = (personId: string, from: number, until: number): Itinerary[] =>
  (trips[personId] ?? []).flatMap((trip) => {
    // The weeks begin four before the one that holds from, since a trip under way may belong to an
    // earlier week. That is enough while a trip ends within five weeks of its numbered Monday; a
    // longer one could be missed. For 30 days the count is 5 + 6 = 11 weeks.
    const weeks = Array.from({ length: Math.ceil((until - from) / week) + 6 }, (_, index) => index);
    return weeks
      .map((index) => Math.floor((from - firstMonday) / week) - 4 + index)
      .filter((weekNumber) => weekNumber % trip.everyWeeks === 0)
      .map((weekNumber) => planTrip(trip, weekNumber))
      .filter((itinerary) => {
        const times = timesOf(itinerary);
        // Touching is enough: a trip that ends exactly at from or begins exactly at until is in,
        // and so is one that spans the whole time.
        return Math.min(...times) <= until && Math.max(...times) >= from;
      });
  });

/**
 * Missing or unreadable text gives 0, which the route then replaces with its own default.
 */
const readSeconds = (text = ''): number => (Number.isFinite(Number(text)) ? Number(text) : 0);

/**
 * Limits how many weeks one request can plan, however late its end is.
 */
const longestTime = 366 * 24 * hour;

/** A person's trips, as the organisation's travel agency has booked them. */
export const itineraryRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get<Asked>('/beacon/1/accounts/:accountId/itineraries', async (request) => {
      const account = requireRivoAccount(store, request as FastifyRequest);
      // The account in the path must be the caller's own; the trips themselves are then found by
      // the person of that account.
      if (request.params.accountId !== riskAccountIdOf(account)) throw new Refusal(403, 'Another account');
      const now = clock.now() / 1000;
      const from = readSeconds(request.query.time_start) || now;
      const until = readSeconds(request.query.time_end) || from + 30 * 24 * hour;
      return listItineraries(account.personId, from, Math.min(until, from + longestTime));
    });
    server.get<{ Params: { id: string } }>('/beacon/3/itineraries/:id', async (request) => {
      const { personId } = requireRivoAccount(store, request as FastifyRequest);
      // The first group takes all it can, so the split falls at the last hyphen: client-visit-2900
      // gives client-visit and 2900. Text of another form leaves both undefined and ends in the
      // 404 below.
      const [, tripId, weekNumber] = /^(.+)-(\d+)$/.exec(request.params.id) ?? [];
      // Only the caller's own trips are searched, so the id of someone else's trip counts as
      // unknown.
      const trip = trips[personId]?.find(({ id }) => id === tripId);
      if (!trip) throw new Refusal(404, 'No such trip');
      return planTrip(trip, Number(weekNumber));
    });
  };
