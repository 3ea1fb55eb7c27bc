import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../../gateway/Refusal';
import { readBearer } from '../../gateway/sessions';
import { requireIdentity } from '../../identity/identityTokens';
import type { Store } from '../../store/createStore';
import type { Account, RiskNotification } from '../../store/types';
import { kilometresBetween } from '../../world/worldPlace';
import { listNotifications } from '../listNotifications';
import { requireRivoAccount, riskUserIdOf } from '../rivoTokens';
import { describeLive, describeReport, reportIdOf } from './describeEvent';
import { findEvent, listEvents } from './events';
import type { RiskEvent } from './RiskEvent';

interface Feed {
  Querystring: { alerts?: string; layers?: string; radius?: string };
}

/** Events that the account follows come in layers; each layer has its severities. */
const layers = [
  { id: '12', name: 'Urgent', severities: ['high', 'extreme'] },
  { id: '34', name: 'All others', severities: ['low', 'moderate', 'medium'] },
];
/** So near to a person an urgent event becomes an alert of its own. */
const alertRadius = 25;

interface NearEvent {
  event: RiskEvent;
  /** In kilometres; unknown while the phone hasn't told where it is. */
  distance?: number;
}

const describeNotification = ({ accountIds: _, workspace: _of, ...notification }: RiskNotification) => ({
  type: 'notification',
  object: notification,
});

/** Events around the person, and what the organisation writes to its people. */
export const feedRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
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
    const listAlerts = (account: Account) => [
      ...listNotifications(store, account).map(describeNotification),
      ...listNear(account, alertRadius)
        .filter(
          ({ event, distance }) => distance !== undefined && layers[0]?.severities.includes(event.severity),
        )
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
      const severities = layers
        .filter(({ id }) => wanted.split(',').includes(id))
        .flatMap((each) => each.severities);
      return listNear(account, Number(radius) || Infinity)
        .filter(({ event }) => severities.includes(event.severity))
        .map(({ event, distance }) => ({ type: 'report', object: describeReport(event, distance) }));
    });
    server.get<{ Params: { id: string } }>('/beacon/1/reports/:id', async (request) => {
      requireRivoAccount(store, request as FastifyRequest);
      const { id } = request.params;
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
