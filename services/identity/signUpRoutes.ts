import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync } from 'fastify';

import { makeAccount } from '../data/people';
import { number, record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import type { Store } from '../store/createStore';
import type { Person, Workspace } from '../store/types';
import { findTenant, readReturnUrl } from './readReturnUrl';

interface Device {
  /** 1 an e-mail address, 2 a phone. */
  deviceType: 1 | 2;
  deviceAddress: string;
  returnUrl: string;
}

interface SignUp extends Device {
  username: string;
  password: string;
  firstName: string;
  lastName: string;
  verificationCode: string;
}

const verificationCode = '123456';
const forms = { 1: /^\S+@\S+\.\S+$/, 2: /^\+\d{6,17}$/ };

const device = { deviceType: number, deviceAddress: text, returnUrl: text };
const account = { username: text, password: text, firstName: text, lastName: text, verificationCode: text };

const requireWorkspace = (store: Store, returnUrl: string): Workspace => {
  const tenant = findTenant(store, readReturnUrl(returnUrl));
  const workspace = store.collections.workspaces.find(({ name }) => name === tenant);
  if (!workspace) throw new Refusal(400, 'Nobody can register there');
  return workspace;
};

const isTaken = (store: Store, username: string): boolean =>
  store.collections.people.some((person) => person.username === username.trim().toLowerCase());

const toAddress = (text: string): string => text.trim().toLowerCase();

const addPerson = (store: Store, form: SignUp): void => {
  const { name, regions } = requireWorkspace(store, form.returnUrl);
  const address = toAddress(form.deviceAddress);
  const person: Person = {
    id: `p-${randomUUID()}`,
    firstName: form.firstName,
    lastName: form.lastName,
    username: form.username.trim().toLowerCase(),
    password: form.password,
    ...(form.deviceType === 1 ? { email: address } : { phone: address }),
  };
  const id = `c-${randomUUID()}`;
  const organization = name.charAt(0).toUpperCase() + name.slice(1);
  store.collections.people.push(person);
  store.collections.accounts.push(
    makeAccount({
      id,
      personId: person.id,
      organization,
      workspace: name,
      regions: [...regions],
      isNew: true,
    }),
  );
};

export const signUpRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.post<{ Body: { username: string } }>(
      '/ValidateUsername',
      takes(record({ username: text })),
      async ({ body }, reply) => reply.code(isTaken(store, body.username) ? 409 : 204).send(),
    );
    server.post<{ Body: Device }>('/SendVerificationCode', takes(record(device)), async ({ body }, reply) => {
      requireWorkspace(store, body.returnUrl);
      const address = toAddress(body.deviceAddress);
      if (!forms[body.deviceType]?.test(address)) {
        return reply.code(403).send({ errors: [{ Message: 'This address is not valid.' }] });
      }
      const { people } = store.collections;
      if (people.some(({ email, phone }) => [email, phone].includes(address))) return reply.code(409).send();
      store.signUpAddresses.add(address);
      return {};
    });
    server.post<{ Body: SignUp }>('/', takes(record({ ...device, ...account })), async ({ body }) => {
      const address = toAddress(body.deviceAddress);
      const isProven = store.signUpAddresses.has(address) && body.verificationCode === verificationCode;
      if (!isProven || isTaken(store, body.username))
        throw new Refusal(400, 'Code or user name is not right');
      addPerson(store, body);
      store.signUpAddresses.delete(address);
      return {};
    });
  };
