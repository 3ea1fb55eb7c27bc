/*
 * Lets travellers list, add, change and delete their own trips. Sent trips pass a check of their
 * shape, then checkTrip for segments and times, and completeTrip adds what the portal knows. Each
 * handler gets its list through tripsOf, which also proves that the contact belongs to the person
 * asking. That list is the stored one itself, so changes made to it in place are the saving.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { list, record, takes, text } from '../../gateway/readBodies';
import { Refusal } from '../../gateway/Refusal';
import { readBearer } from '../../gateway/sessions';
import { requireIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import { completeTrip, type SentTrip, type Trip } from './completeTrip';

interface Asked {
  Params: { organization: string; division: string; contactId: string; id: string };
  Querystring: { StartDateTimeInUTC?: string; StopDateTimeInUTC?: string };
  Body: SentTrip;
}

const journey = record({ startDateTimeUTC: text, stopDateTimeUTC: text });
const sentTrip = takes(
  record({
    recordLocator: text,
    tripName: text,
    passengers: list(record({ id: text })),
    airSegments: list(journey),
    hotelSegments: list(journey),
    railSegments: list(journey),
  }),
);

/** Clients take the times of a ticket, each by the clock of its place: a flight can land a day before it has left. */
const dateLine = 24 * 3_600_000;

/**
 * Written as a negated comparison on purpose of unreadable times: these parse to NaN, for which
 * every comparison is false, so they count as backwards and are refused. With a day of leeway a
 * flight that leaves at 10:00 and lands at 22:00 the day before passes, while a train with these
 * times doesn't.
 */
const isBackwards =
  (leeway: number) =>
  ({ startDateTimeUTC, stopDateTimeUTC }: SentTrip['airSegments'][number]): boolean =>
    !(Date.parse(String(startDateTimeUTC)) <= Date.parse(String(stopDateTimeUTC)) + leeway);

const checkTrip = ({ airSegments, hotelSegments, railSegments }: SentTrip): void => {
  const others = [...hotelSegments, ...railSegments];
  // A trip without segments has no end: endOf would give -Infinity, and no listing would ever show
  // it.
  if (airSegments.length + others.length === 0)
    throw new Refusal(400, 'An itinerary needs at least one segment.');
  if (airSegments.some(isBackwards(dateLine)) || others.some(isBackwards(0)))
    throw new Refusal(400, 'A segment ends before it starts.');
};

/** The moment when everything of it is over. */
const endOf = ({ airSegments, hotelSegments, railSegments, carSegments }: Trip): number =>
  Math.max(
    ...[airSegments, hotelSegments, railSegments, carSegments]
      .flat()
      .map(({ stopDateTimeUTC }) => Date.parse(String(stopDateTimeUTC))),
  );

/**
 * Query times come without a zone and are read as UTC by the added Z. A missing or unreadable one
 * gives the value for absent, which leaves that side of the range open.
 */
const readTime = (written = '', absent: number): number => Date.parse(`${written}Z`) || absent;

const path = '/organizations/:organization/divisions/:division/people/:contactId/itineraries';

/** The trips that travellers enter themselves. */
export const tripRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    /** Everybody has only the own trips. */
    const tripsOf = (request: FastifyRequest<Asked>): Trip[] => {
      const person = requireIdentity(store, readBearer(request as FastifyRequest));
      const { contactId } = request.params;
      const account = store.collections.accounts.find(({ id }) => id === contactId);
      // An unknown contact has no personId and so gets the same 403 as somebody else's.
      if (account?.personId !== person.id) throw new Refusal(403, 'Another person');
      const trips = store.portalTrips.get(contactId) ?? [];
      // A new list must be put into the store here, or a trip pushed onto it would be lost.
      store.portalTrips.set(contactId, trips);
      return trips;
    };
    const placeOf = (trips: Trip[], id: string): number => {
      const place = trips.findIndex((trip) => trip.id === id);
      if (place < 0) throw new Refusal(404, 'No such itinerary');
      return place;
    };
    server.get<Asked>(path, async (request) => {
      const from = readTime(request.query.StartDateTimeInUTC, 0);
      const until = readTime(request.query.StopDateTimeInUTC, Infinity);
      // Only the end of a trip counts: one that is under way at the start of the range is listed,
      // one that ends after the range isn't, even if it began within.
      return { result: tripsOf(request).filter((trip) => endOf(trip) >= from && endOf(trip) <= until) };
    });
    server.post<Asked>(path, sentTrip, async (request, reply) => {
      checkTrip(request.body);
      // The id is made here, and completeTrip sets it after the sent fields, so an id in the body
      // has no effect.
      const trip = completeTrip(randomUUID(), request.body);
      tripsOf(request).push(trip);
      return reply.status(201).send(trip);
    });
    server.put<Asked>(`${path}/:id`, sentTrip, async (request) => {
      checkTrip(request.body);
      const trips = tripsOf(request);
      // An unknown id throws here, before anything is replaced.
      const place = placeOf(trips, request.params.id);
      // Rentals are booked elsewhere, and no client sends them.
      const changed = completeTrip(request.params.id, request.body, trips[place]?.carSegments);
      // The changed trip takes the old one's position, so the order of the list stays.
      trips[place] = changed;
      return changed;
    });
    server.delete<Asked>(`${path}/:id`, async (request, reply) => {
      const trips = tripsOf(request);
      // placeOf must throw for an unknown id, since splice would take -1 as the last trip and
      // delete that one.
      trips.splice(placeOf(trips, request.params.id), 1);
      return reply.status(204).send();
    });
  };
