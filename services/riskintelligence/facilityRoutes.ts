/*
 * Shows people the buildings of their own organisation, as a short list or one in detail. Both
 * routes start from listOwn, which finds the caller's account by the bearer token and keeps the
 * facilities of its workspace.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import { facilities } from './facilities.data';
import { findRiskAccount } from './riskAccounts';

/** The buildings of a person's organisation. */
export const facilityRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    // A person without a risk account has no workspace to match, so the list is empty rather than
    // an error.
    const listOwn = (request: FastifyRequest) => {
      const account = findRiskAccount(store, requireIdentity(store, readBearer(request)).id);
      return facilities.filter(({ workspace }) => workspace === account?.workspace);
    };
    server.get('/beacon/3/facilities/all', async (request) =>
      listOwn(request).map(({ id, name, location }) => ({ id, name, location })),
    );
    server.get<{ Params: { id: string } }>('/beacon/3/facilities/:id', async (request) => {
      // The search covers only the caller's own buildings, so the id of another organisation's
      // building gets the same 404 as an unknown one.
      const facility = listOwn(request as FastifyRequest).find(({ id }) => id === request.params.id);
      if (!facility) throw new Refusal(404, 'No such facility');
      // The workspace stays behind. Address and phone are given only here, not in the list.
      const { workspace: _, ...details } = facility;
      return details;
    });
  };
