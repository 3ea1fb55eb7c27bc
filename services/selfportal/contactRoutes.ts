/*
 * Lets a signed-in person read and save the contact details of a portal, and serves the lists that
 * the form needs. The portal id leads to a workspace, and the bearer token together with that
 * workspace leads to the account whose contact is meant. Until the first save a contact is made up
 * from person and account on each read; afterwards the saved one is answered. Saving also writes
 * the names back to the person.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsync, FastifyRequest } from 'fastify';

import { clock } from '../gateway/clock';
import { record, takes, text } from '../gateway/readBodies';
import { Refusal } from '../gateway/Refusal';
import { readBearer } from '../gateway/sessions';
import { requireIdentity } from '../identity/identityTokens';
import type { Store } from '../store/createStore';
import type { Account, Invitation, Person } from '../store/types';
import { contactForm, deviceLabels, pagerCarriers, timeZones } from './contactForm.data';
import { portalLanguages } from './portalLanguages.data';

type Device = Record<string, unknown>;
/**
 * Fields beyond the named ones are allowed, and they are stored and returned as the client sent
 * them.
 */
type Contact = Record<string, unknown> & { firstName: string; lastName: string; devices?: Device[] };

interface Asked {
  Params: { portalId: string };
  Body: Contact;
}

interface Owner {
  person: Person;
  account: Account;
  invitation: Invitation | undefined;
}

/** A portal belongs to an invitation; the others are those of the community. */
const findOwner = (store: Store, request: FastifyRequest<Asked>): Owner => {
  const person = requireIdentity(store, readBearer(request as FastifyRequest));
  const { accounts, invitations } = store.collections;
  // The id in the path is text, so the invitation's id is turned into text before they are
  // compared.
  const invitation = invitations.find(({ info }) => String(info.portalId) === request.params.portalId);
  const workspace = invitation?.info.workspace ?? 'ardenix';
  // Somebody can have accounts in several workspaces, so both must match. A portal of a workspace
  // where the person has no account ends in the 404 below.
  const account = accounts.find((each) => each.personId === person.id && each.workspace === workspace);
  if (!account) throw new Refusal(404, 'No contact of this portal');
  return { person, account, invitation };
};

/**
 * The deviceUuid is new on each call. As a made-up contact isn't stored, two reads before the
 * first save give the same device different ids.
 */
const makeDevice = (deviceLabelId: number, address: string): Device => ({
  deviceUuid: randomUUID(),
  deviceLabelId,
  address,
  pagerCarrierId: 0,
  pagerPin: null,
  devicePriority: 1,
  activated: true,
  private: false,
});

/** "+1-5550100106": the portal keeps the dial code apart. */
const withDash = (phone: string): string => phone.replace(/^(\+1|\+\d\d)/, '$1-');

/**
 * A missing phone or address leaves its device out, so somebody with neither gets an empty list. A
 * phone such as +493099900112 becomes +49-3099900112.
 */
const devicesOf = ({ phone, email }: Person): Device[] => [
  ...(phone ? [makeDevice(deviceLabels.mobile, withDash(phone))] : []),
  ...(email ? [makeDevice(deviceLabels.email, email)] : []),
];

const makeContact = ({ person, account, invitation }: Owner, portalId: string): Contact => ({
  contactId: account.id,
  userName: person.username,
  registrationIncomplete: account.isNew ?? false,
  isSelfRegistered: account.isNew ?? false,
  creationDate: new Date(clock.now()).toISOString(),
  firstName: person.firstName,
  middleName: '',
  lastName: person.lastName,
  jobTitle: null,
  company: account.organization,
  uniqueId: null,
  telephonyId: null,
  languageId: 'en_US',
  timeZoneId: 'America/New_York',
  divisionUuid: invitation?.info.division ?? null,
  portalId: Number(portalId),
  devices: devicesOf(person),
  locations: [],
  custom: [],
  groupIds: [],
  expirationDate: null,
});

const emailAddress = /^\S+@[^\s.]+(\.[^\s.]+)+$/;

/** What the portal has against a contact, by the field. */
const faultsOf = ({ devices = [] }: Contact) =>
  devices
    .filter(({ deviceLabelId, address }) => deviceLabelId === deviceLabels.email && address)
    .filter(({ address }) => !emailAddress.test(String(address)))
    .map(({ deviceLabelId }) => ({
      Property: `devices/${deviceLabelId}`,
      Message: 'This address is not valid.',
    }));

export const contactRoutes =
  (store: Store): FastifyPluginAsync =>
  async (server) => {
    server.get('/languages', async (request) => {
      requireIdentity(store, readBearer(request));
      return portalLanguages;
    });
    server.get('/timezones', async (request) => {
      requireIdentity(store, readBearer(request));
      return timeZones();
    });
    server.get('/pagercarriers', async (request) => {
      requireIdentity(store, readBearer(request));
      return pagerCarriers;
    });
    server.get('/contact/form', async (request) => {
      requireIdentity(store, readBearer(request));
      return contactForm;
    });
    server.get<Asked>('/contact', async (request) => {
      const owner = findOwner(store, request);
      // The saved contact wins as a whole; nothing from the person or account is mixed into it.
      return store.contacts.get(owner.account.id) ?? makeContact(owner, request.params.portalId);
    });
    server.put<Asked>(
      '/contact',
      takes(record({ firstName: text, lastName: text })),
      async (request, reply) => {
        const { person, account } = findOwner(store, request);
        // Only e-mail devices with an address are looked at, so an empty one passes. The faults
        // are sent directly and not as a Refusal, since the answer lists them by field.
        const errors = faultsOf(request.body);
        if (errors.length > 0) return reply.code(400).send({ errors });
        const { firstName, lastName, devices = [] } = request.body;
        // An empty name is refused here as well as a missing one.
        if (!firstName || !lastName) throw new Refusal(400, 'A contact needs its names');
        // All checks are done before this first write, so a refused request changes nothing. The
        // contactId comes after the body and overrides whatever was sent, while a deviceUuid comes
        // before the device's own fields, so known devices keep theirs and new ones get one.
        store.contacts.set(account.id, {
          ...request.body,
          contactId: account.id,
          devices: devices.map((device) => ({ deviceUuid: randomUUID(), ...device })),
        });
        // This ends the new state of the account only; the registrationIncomplete of the saved
        // contact stays as the body had it.
        account.isNew = false;
        // The person is shared by all accounts that point to it, so the new names show in the
        // other workspaces too.
        Object.assign(person, { firstName, lastName });
        return { contactId: account.id };
      },
    );
  };
