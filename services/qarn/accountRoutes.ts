/*
 * Serves what a signed-in phone asks about its own account, and changes the account's addresses
 * and the session's push token directly in the store. The handlers find the account or session
 * from the request first, except for invitation codes, which are looked up by code and region
 * alone. A check-in is an address in the account with an end and a mark; the handlers that add or
 * remove it tell the store of the change afterwards.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync } from 'fastify';

import { clock } from '../gateway/clock';
import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { regionOf } from '../gateway/servicePath';
import { rememberPhone, requireAccount, requireSession } from '../gateway/sessions';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { findAddress } from '../world/addresses';
import { describeProfile } from './describeProfile';

/**
 * Areas for everybody are switched on outright, those for senders follow the account's isSender.
 * The names are the keys of the answer.
 */
const areas = {
  everybody: ['Inbox', 'Subscriptions', 'Support'],
  senders: [
    'Alerts',
    'Scenario',
    'Incidents',
    'Contacts',
    'Groups',
    'Schedules',
    'Reports',
    'Configure',
    'Settings',
  ],
};

/** Nothing at all for those who can't sign in at a console. */
const describePermissions = ({ collections }: Store, { personId, isSender }: Account) =>
  collections.people.find(({ id }) => id === personId)?.username && {
    ...Object.fromEntries(areas.everybody.map((area) => [area, true])),
    ...Object.fromEntries(areas.senders.map((area) => [area, isSender])),
  };

interface Stay {
  placeId: string;
  expiration: string;
}

/**
 * Checks the place and the end before it touches anything, so a refused check-in leaves the
 * earlier one standing.
 */
const checkIn = async (store: Store, account: Account, { placeId, expiration }: Stay): Promise<void> => {
  const place = await findAddress(store, placeId);
  // A date that can't be read parses to NaN, and no comparison with NaN holds. Written as a
  // negated 'later than now', the test refuses it too; 'earlier than now' would let it through.
  if (!place || !(Date.parse(expiration) > clock.now()))
    throw new Refusal(400, 'No such place, or in the past');
  const { places } = store.collections;
  // An address that stands in a profile can be looked for.
  if (place.street && !places.includes(place)) places.push(place);
  const { streetNumber, street, city, state, zipCode: zipcode, country } = place;
  // The trim takes away the leading space when the house number is empty.
  const address1 = `${streetNumber} ${street}`.trim();
  // The earlier check-in goes first, so that an account has at most one.
  checkOut(account);
  account.addresses.push({ address1, city, state, zipcode, country, expiration, isCheckInAddress: true });
};

/**
 * Removes just the addresses marked as check-ins; the others stay. Without a check-in it changes
 * nothing.
 */
const checkOut = (account: Account): void => {
  account.addresses = account.addresses.filter(({ isCheckInAddress }) => !isCheckInAddress);
};

/** The person and the phone: profile, menu, check-in, push token. */
export const accountRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get('/profile', async (request) => describeProfile(store, requireAccount(store, request)));
    // The alert that an SOS timer raises when it ends.
    server.get('/profile/sosOption', async (request) => {
      const account = requireAccount(store, request);
      // The id is made at the first request and kept in the account, so later requests get the
      // same one.
      account.sosAlertId ??= randomUUID();
      return { notificationUUID: account.sosAlertId };
    });
    server.get('/permissions/sidebar', async (request) => ({
      permissions: describePermissions(store, requireAccount(store, request)),
    }));
    server.post<{ Body: Stay }>(
      '/checkin/enable/place',
      takes(record({ placeId: text, expiration: text })),
      async (request) => {
        await checkIn(store, requireAccount(store, request), request.body);
        store.tellChange();
        return { success: true };
      },
    );
    server.get('/checkin/disable', async (request) => {
      checkOut(requireAccount(store, request));
      store.tellChange();
      return { success: true };
    });
    server.post<{ Body: { DeviceToken?: string } }>(
      '/push/registerToken',
      takes(record({})),
      async (request) => {
        const session = requireSession(store, request);
        if (!request.body.DeviceToken) throw new Refusal(400, 'A device token is missing');
        // The token must be in the session before the phone is remembered, since rememberPhone is
        // given only the store and the session.
        session.deviceToken = request.body.DeviceToken;
        rememberPhone(store, session);
        return { success: true };
      },
    );
    // Typed codes that are numbers arrive as numbers.
    server.post<{ Body: string | number }>('/invitationcode/verify', async (request) => {
      // Typed codes match in either case, provided the stored code is in capitals: 'ab12' is
      // looked up as 'AB12'. A code that exists but not for the request's region gets the same 404
      // as an unknown one.
      const wanted = String(request.body).toUpperCase();
      const invitation = store.collections.invitations.find(
        ({ code, regions }) => code === wanted && regions.includes(regionOf(request)),
      );
      if (!invitation) throw new Refusal(404, 'No such invitation');
      return invitation.info;
    });
    server.get<{ Querystring: { divisionUuid?: string; key?: string } }>(
      '/Organisation/division/metadata',
      async (request, reply) => {
        requireAccount(store, request);
        const { divisionUuid = '', key = '' } = request.query;
        // Both names come from the caller. A Map of the entries finds only the object's own keys,
        // where a plain lookup of 'constructor' would find an inherited one.
        const metadata = new Map(Object.entries(store.collections.divisionMetadata)).get(divisionUuid);
        const value = new Map(Object.entries(metadata ?? {})).get(key);
        // The value is turned into JSON here because Fastify sends a text as it stands under this
        // content type, so a text value would lose its quotes. An unknown division or key gives an
        // empty body.
        return reply.type('application/json').send(value && JSON.stringify(value));
      },
    );
  };
