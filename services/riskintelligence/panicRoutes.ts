import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import { requireRivoAccount } from './rivoTokens';

/** The people whom a person wants to be told of a panic. */
export const panicRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    const contactsOf = (request: FastifyRequest) => {
      const { personId } = requireRivoAccount(store, request);
      return store.collections.riskContacts.filter((contact) => contact.personId === personId);
    };
    server.get('/beacon/1/contacts', async (request) =>
      contactsOf(request).map(({ id, name, phone, alertedOn }) => ({
        id,
        name,
        phone,
        contact_type: 'emergency',
        alerted_on: alertedOn ?? null,
      })),
    );
    server.post<{ Params: { phone: string } }>('/beacon/1/emergencies/:phone', async (request) => {
      const called = contactsOf(request as FastifyRequest).filter(
        ({ phone }) => phone === request.params.phone,
      );
      if (!called.length) throw new Refusal(404, 'No such contact');
      called.forEach((contact) => (contact.alertedOn = Math.floor(Date.now() / 1000)));
      return {};
    });
  };
