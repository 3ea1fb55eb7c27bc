/*
 * Gives phones the layers, the feed and single events. The feed has two forms: with alerts it
 * joins notifications and urgent events close by, otherwise it lists the events of the chosen
 * layers within the chosen radius. Both measure from the person's position in the store through
 * listNear. The first version of the routes asks for a Rivo account, the third only for an
 * identity.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../../gateway/Refusal';
import { readBearer } from '../../gateway/sessions';
import { requireIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import type { Account } from '../../store/types';
import { kilometresBetween } from '../../world/worldPlace';
import { listNotifications } from '../listNotifications';
import { requireRivoAccount, riskUserIdOf } from '../rivoTokens';
import type { RiskNotification } from '../state';
import { describeLive, describeReport, reportIdOf } from './describeEvent';
import { findEvent, listEvents } from './listEvents';
import { isUrgent, type RiskEvent } from './RiskEvent';

/**
 * All of these arrive as text. Only the value 1 turns alerts on, layers is a list of ids such as
 * 12,34, and radius is in kilometres.
 */
interface Feed {
  Querystring: { alerts?: string; layers?: string; radius?: string };
}

/** Events that the account follows come in layers. */
const layers = [
  { id: '12', name: 'Urgent', holds: isUrgent },
  { id: '34', name: 'All others', holds: (event: RiskEvent) => !isUrgent(event) },
];
/** So near to a person an urgent event becomes an alert of its own. */
const alertRadius = 25;

interface NearEvent {
  event: RiskEvent;
  /** In kilometres; unknown while the phone hasn't told where it is. */
  distance?: number;
}

/**
 * The recipients and the workspace are taken out here, so the phone gets the notification without
 * them.
 */
const describeNotification = ({ accountIds: _, workspace: _of, ...notification }: RiskNotification) => ({
  type: 'notification',
  object: notification,
});

/** Events around the person, and what the organisation writes to its people. */
export const feedRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    // While the position is unknown, the radius isn't applied: all events come back, without a
    // distance. Callers that need nearness must check for the distance themselves. Points go to
    // kilometresBetween with the longitude first.
    const listNear = (account: Account, radius: number): NearEvent[] => {
      const person = store.locations.get(riskUserIdOf(account));
      if (!person) return listEvents(store).map((event) => ({ event }));
      return listEvents(store)
        .map((event) => ({
          event,
          distance: kilometresBetween([person.longitude, person.latitude], [event.longitude, event.latitude]),
        }))
        .filter(({ distance }) => distance <= radius);
    };
    // The check for a distance matters when the phone hasn't told its position: without it, urgent
    // events from all over the world would become alerts.
    const listAlerts = (account: Account) => [
      ...listNotifications(store, account).map(describeNotification),
      ...listNear(account, alertRadius)
        .filter(({ event, distance }) => distance !== undefined && isUrgent(event))
        .map(({ event, distance }) => ({ type: 'report', object: describeReport(event, distance) })),
    ];

    server.get('/beacon/1/layers', async (request) => {
      requireRivoAccount(store, request);
      return layers.map(({ id, name }) => ({ id, name }));
    });
    server.get<Feed>('/beacon/1/feed', async (request) => {
      const account = requireRivoAccount(store, request as FastifyRequest);
      const { alerts, layers: wanted = '', radius } = request.query;
      if (alerts === '1') return listAlerts(account);
      // Whole ids are compared. A request that names none of the known layers follows nothing and
      // gets an empty feed.
      const followed = layers.filter(({ id }) => wanted.split(',').includes(id));
      // A missing or unreadable radius, and also 0, means no limit. With 50, an event 50
      // kilometres away is still in.
      return listNear(account, Number(radius) || Infinity)
        .filter(({ event }) => followed.some(({ holds }) => holds(event)))
        .map(({ event, distance }) => ({ type: 'report', object: describeReport(event, distance) }));
    });
    server.get<{ Params: { id: string } }>('/beacon/1/reports/:id', async (request) => {
      requireRivoAccount(store, request as FastifyRequest);
      const { id } = request.params;
      // The search needs the event's id without the prefix. Afterwards the report id of the event
      // found must equal the whole text asked for, so an id that matches only after the cut gets a
      // 404.
      const event = findEvent(store, id.replace(/^report-/, ''));
      if (!event || reportIdOf(event) !== id) throw new Refusal(404, 'No such report');
      return describeReport(event);
    });
    server.get<{ Params: { id: string } }>('/beacon/3/events/:id', async (request) => {
      requireIdentity(store, readBearer(request as FastifyRequest));
      const event = findEvent(store, request.params.id);
      if (!event) throw new Refusal(404, 'No such event');
      return describeLive(event);
    });
  };
