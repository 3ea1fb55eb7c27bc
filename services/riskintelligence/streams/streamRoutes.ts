/*
 * Serves the websocket addresses that clients follow, each mapped to a function that turns the
 * address into a Stream. When a socket opens, path and query values merge into one Address, the
 * matching function builds the Stream from it, and openStream takes over: it asks refuse first and
 * calls read only for an accepted account. Streams with rows send single changes, the others send
 * everything again when something differs.
 */
import type { FastifyPluginAsync } from 'fastify';

import type { Store } from '../../store/createStore';
import type { Account } from '../../store/types';
import { describeLive } from '../events/describeEvent';
import { listEvents } from '../events/listEvents';
import { isUrgent } from '../events/RiskEvent';
import { listNotifications } from '../listNotifications';
import { riskAccountIdOf, riskFilterIdOf } from '../riskAccounts';
import { riskUserIdOf } from '../rivoTokens';
import { listColleagues } from './listColleagues';
import { openStream, type Stream } from './openStream';

interface Address {
  filterId?: string;
  accountId?: string;
  userId?: string;
}

const isOther = (accountId: string | undefined, account: Account): boolean =>
  accountId !== riskAccountIdOf(account);

/** Only those who look after the organisation's people see where these are. */
const refuseOthers = ({ isSender }: Account): number | undefined => (isSender ? undefined : 403);

/**
 * The parameter names in these paths must match the fields of Address, since the functions take
 * them out by name.
 */
const streams: Record<string, (store: Store, address: Address) => Stream> = {
  '/realtime_filters/:filterId/events': (store, { filterId, accountId }) => ({
    // The account is compared first, so a foreign account gets 403 whatever the filter is, and 404
    // is left for a wrong filter of the own account.
    refuse: (account) => {
      if (isOther(accountId, account)) return 403;
      return filterId === riskFilterIdOf(account) ? undefined : 404;
    },
    read: () => ({ events: listEvents(store).map(describeLive) }),
    rows: ['events', 'event'],
  }),
  '/users/:userId/:accountId': (store, { userId, accountId }) => ({
    refuse: (account) =>
      isOther(accountId, account) || userId !== riskUserIdOf(account) ? 403 : refuseOthers(account),
    read: (account) => ({ users: listColleagues(store, account) }),
    rows: ['users', 'user'],
  }),
  '/alerts': (store) => ({
    refuse: refuseOthers,
    // Three lists don't fit rows, which names a single one, so a change in any of them sends a
    // full refresh.
    read: (account) => ({
      events: listEvents(store).filter(isUrgent).map(describeLive),
      checkins: listNotifications(store, account).filter(({ request_checkin }) => request_checkin === 1),
      panic: listColleagues(store, account).filter(({ panicked }) => panicked === 1),
    }),
  }),
  '/accounts/:accountId/realtime_filters': (_store, { accountId }) => ({
    refuse: (account) => (isOther(accountId, account) ? 403 : undefined),
    read: (account) => ({ realtime_filters: [{ id: riskFilterIdOf(account), name: account.organization }] }),
  }),
};

/** What phones and consoles follow as it happens. */
export const streamRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    for (const [path, describe] of Object.entries(streams)) {
      // The path values are spread last, so an accountId in the path wins over account_id of the
      // query.
      server.get<{ Params: Address; Querystring: { account_id?: string } }>(
        `/beacon/3${path}`,
        { websocket: true },
        (socket, { params, query }) =>
          openStream(store, socket, describe(store, { accountId: query.account_id, ...params })),
      );
    }
  };
