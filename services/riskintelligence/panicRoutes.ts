import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { clock } from '../gateway/clock';
import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import { requireRivoAccount, riskUserIdOf } from './rivoTokens';
import type { RiskContact } from './state';

const describe = ({ id, name, phone, alertedOn }: RiskContact) => ({
  id,
  name,
  phone,
  contact_type: 'emergency',
  alerted_on: alertedOn ?? null,
});

/** The people whom a person wants to be told of a panic. */
export const panicRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    const contactsOf = (request: FastifyRequest) => {
      const { personId } = requireRivoAccount(store, request);
      return store.collections.riskContacts.filter((contact) => contact.personId === personId);
    };
    server.get('/beacon/1/contacts', async (request) => contactsOf(request).map(describe));
    server.post<{ Params: { userId: string }; Body: { name: string; phone: string } }>(
      '/beacon/1/users/:userId/contacts',
      takes(record({ name: text, phone: text })),
      async (request) => {
        const account = requireRivoAccount(store, request as FastifyRequest);
        if (request.params.userId !== riskUserIdOf(account)) throw new Refusal(403, 'Another person');
        const { name, phone } = request.body;
        const contact = { id: randomUUID(), personId: account.personId, name, phone };
        store.collections.riskContacts.push(contact);
        return describe(contact);
      },
    );
    server.post<{ Params: { phone: string } }>('/beacon/1/emergencies/:phone', async (request) => {
      const called = contactsOf(request as FastifyRequest).filter(
        ({ phone }) => phone === request.params.phone,
      );
      if (!called.length) throw new Refusal(404, 'No such contact');
      called.forEach((contact) => (contact.alertedOn = Math.floor(clock.now() / 1000)));
      return {};
    });
  };
