import { randomBytes } from 'node:crypto';

import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { clock } from '../gateway/clock';
import { number, record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Account } from '../store/types';
import { listNotifications } from './listNotifications';
import { type LocationReport, readLocationReport } from './readLocationReport';
import { riskAccountIdOf } from './riskAccounts';
import { requireRivoAccount, riskUserIdOf } from './rivoTokens';
import type { RiskSettings } from './state';

interface OwnUser {
  Params: { userId: string };
}

interface SettingsChange {
  Querystring: { ci?: string };
  Body: { ghosting?: number; panicked?: string } | undefined;
}

const reportingRate = 600;
const registrationPin = '123456';

/** A panic, or the word that one is safe, answers every request to check in. */
const readChange = (
  { ghosting, panicked }: NonNullable<SettingsChange['Body']>,
  isSafe: boolean,
): Partial<RiskSettings> => {
  const answeredOn = Math.floor(clock.now() / 1000);
  return {
    ...(ghosting !== undefined && { ghosting }),
    ...(panicked !== undefined && { panicked: Number(panicked), answeredOn }),
    ...(isSafe && { panicked: 0, answeredOn }),
  };
};

const contentKeyOf = (store: Store, userId: string): string => {
  const key = store.contentKeys.get(userId) ?? randomBytes(32).toString('base64');
  store.contentKeys.set(userId, key);
  return key;
};

/** What a person's phone may ask and tell about that person alone. */
export const riskPersonRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    const userOf = (request: FastifyRequest): string => riskUserIdOf(requireRivoAccount(store, request));
    const requireOwn = (request: FastifyRequest<OwnUser>): string => {
      const userId = userOf(request as FastifyRequest);
      if (request.params.userId !== userId) throw new Refusal(403, 'Another person');
      return userId;
    };
    const settingsOf = (userId: string): RiskSettings =>
      store.riskSettings.get(userId) ?? { panicked: 0, ghosting: 0, answeredOn: 0 };
    const describeSettings = (account: Account) => {
      const { answeredOn, ...settings } = settingsOf(riskUserIdOf(account));
      const isAsked = listNotifications(store, account).some(
        ({ request_checkin, created_on }) => request_checkin === 1 && created_on > answeredOn,
      );
      return { ...settings, checkin_requested: isAsked ? 1 : 0 };
    };

    server.get<{ Params: { accountId: string } }>(
      '/beacon/1/accounts/:accountId/configuration',
      async (request) => {
        const account = requireRivoAccount(store, request as FastifyRequest);
        if (request.params.accountId !== riskAccountIdOf(account)) throw new Refusal(403, 'Another account');
        const panic_phone_call = '+15550100999';
        return { panic_phone_call, country_intel: true, reporting_rate: reportingRate, sample_rate: 60 };
      },
    );
    server.get<OwnUser>('/entities/v1/users/:userId/registrations', async (request) => ({
      content_key: contentKeyOf(store, requireOwn(request)),
    }));
    // The number that a person types to bring a new phone into the account.
    server.get<{ Params: { pin: string } }>('/beacon/1/registrations/:pin', async (request) => {
      const account = requireRivoAccount(store, request as FastifyRequest);
      if (request.params.pin !== registrationPin) throw new Refusal(404, 'No such number');
      return { user_id: riskUserIdOf(account), account_id: riskAccountIdOf(account) };
    });
    server.get('/beacon/1/users/_myself', async (request) =>
      describeSettings(requireRivoAccount(store, request)),
    );
    server.put<SettingsChange>('/beacon/1/users/_myself', async (request) => {
      const account = requireRivoAccount(store, request as FastifyRequest);
      const userId = riskUserIdOf(account);
      const change = readChange(request.body ?? {}, request.query.ci === '1');
      store.riskSettings.set(userId, { ...settingsOf(userId), ...change });
      if (change.panicked === 0)
        store.sosMessages.forEach((sos) => (sos.isOver ||= sos.accountId === account.id));
      store.tellChange();
      return describeSettings(account);
    });
    server.post<OwnUser & { Body: LocationReport }>(
      '/beacon/1/locations/:userId',
      takes(record({ location_enc: text, ghosted: number, created_on: number })),
      async (request) => {
        const userId = requireOwn(request);
        store.locations.set(userId, readLocationReport(contentKeyOf(store, userId), request.body));
        // Helpers see at once where to go.
        if (settingsOf(userId).panicked) store.tellChange();
        return {};
      },
    );
  };
