import { randomBytes } from 'node:crypto';

import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { RiskSettings } from '../store/types';
import { type LocationReport, readLocationReport } from './readLocationReport';
import { requireRivoAccount, riskUserIdOf } from './rivoTokens';

interface OwnUser {
  Params: { userId: string };
}

interface SettingsChange {
  Querystring: { ci?: string };
  Body: { ghosting?: number; panicked?: string } | undefined;
}

const reportingRate = 600;

const readChange = ({ ghosting, panicked }: SettingsChange['Body'] = {}): Partial<RiskSettings> => ({
  ...(ghosting !== undefined && { ghosting }),
  ...(panicked !== undefined && { panicked: Number(panicked) }),
});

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
      store.riskSettings.get(userId) ?? { panicked: 0, ghosting: 0, checkin_requested: 0 };

    server.get<{ Params: { accountId: string } }>(
      '/beacon/1/accounts/:accountId/configuration',
      async (request) => {
        const { workspace } = requireRivoAccount(store, request as FastifyRequest);
        if (request.params.accountId !== `ri-${workspace}`) throw new Refusal(403, 'Another account');
        const panic_phone_call = '+15550100999';
        return { panic_phone_call, country_intel: true, reporting_rate: reportingRate, sample_rate: 60 };
      },
    );
    server.get<OwnUser>('/entities/v1/users/:userId/registrations', async (request) => ({
      content_key: contentKeyOf(store, requireOwn(request)),
    }));
    server.get('/beacon/1/users/_myself', async (request) => settingsOf(userOf(request)));
    server.put<SettingsChange>('/beacon/1/users/_myself', async (request) => {
      const userId = userOf(request as FastifyRequest);
      const checkedIn = request.query.ci === '1' ? { panicked: 0 } : {};
      const settings = { ...settingsOf(userId), ...readChange(request.body), ...checkedIn };
      store.riskSettings.set(userId, settings);
      return settings;
    });
    server.post<OwnUser & { Body: LocationReport }>('/beacon/1/locations/:userId', async (request) => {
      const userId = requireOwn(request);
      store.locations.set(userId, readLocationReport(contentKeyOf(store, userId), request.body));
      return {};
    });
  };
