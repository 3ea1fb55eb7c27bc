import type { UnknownAction } from 'redux';

import { globalBaseUrls } from '../../core/config/HostUrl';
import { joinPath } from '../../core/network/joinPath';
import type { AppThunk } from '../../core/store/types';
import { list, type Read, record, text } from '../../core/utils/readers';
import { type RawRecord, recordsOf } from '../../core/utils/readRecord';
import { readRealtimeEvent } from '../api/eventReaders';
import {
  addEventsRI,
  clearEventsRI,
  createEventRI,
  deleteEventRI,
  updateEventRI,
} from '../shared/eventsRIReducer';
import {
  addAlertCheckinsRI,
  addAlertEventsRI,
  addAlertPanicsRI,
  clearAlertCheckinsRI,
  clearAlertEventsRI,
  clearAlertPanicsRI,
} from '../state/alertsRIReducer';
import {
  addContactListRI,
  addMappableContactListRI,
  clearContactListRI,
  clearMappableContactListRI,
  createContactListRI,
  createMappableContactListRI,
  deleteContactListRI,
  deleteMappableContactListRI,
  updateContactListRI,
  updateMappableContactListRI,
} from '../state/contactsRIReducer';
import { addRealTimeFiltersRI, clearRealTimeFilterRI } from '../state/filtersRIReducer';
import type { RIContact, RIRealtimeEvent, RIRealtimeFilter } from '../types';
import { reloadMissed, reloadNearby } from './reloadNearby';

type Change = UnknownAction | AppThunk<unknown>;

/** What a frame changes; nothing for one that can't be used. */
type Apply = (frame: RawRecord) => Change[] | undefined;

/** One record, under its name in the frame. */
const one =
  <Row>(name: string, read: Read<Row>) =>
  (use: (row: Row) => Change[]): Apply =>
  (frame) => {
    const row = read(frame[name]);
    return row && use(row);
  };

/** The whole list; null is an empty one. A row that makes no sense spoils no other. */
const all =
  <Row>(name: string, read: Read<Row>) =>
  (use: (rows: Row[]) => Change[]): Apply =>
  ({ [name]: rows }) =>
    Array.isArray(rows) || rows === null ? use(list(read)(rows) ?? []) : undefined;

const event = one<RIRealtimeEvent>('event', readRealtimeEvent);
const readContact = record<RIContact>({ id: text });
const contact = one<RIContact>('user', readContact);
const isMappable = ({ location }: RIContact): boolean => location !== undefined;

/** Whose stream it is. */
export interface Subject {
  accountId?: string;
  filterId?: string;
  userId?: string;
  mode?: string;
}

interface Stream {
  /** Below the address of the service's sockets. */
  path: (subject: Subject) => string;
  changes: Readonly<Partial<Record<string, Apply>>>;
  /** Empties what the stream has filled. */
  clear: () => UnknownAction[];
  /** The service may refuse a filter, and not the person. */
  clearsWithFilter?: true;
}

/** All that the service tells by itself. The first one is followed while the person is signed in. */
export const streams = {
  events: {
    path: ({ accountId = '', filterId = '' }) =>
      `${joinPath('/realtime_filters', filterId)}/events?account_id=${encodeURIComponent(accountId)}`,
    changes: {
      refresh: all('events', readRealtimeEvent)((events) => [addEventsRI(events), reloadMissed()]),
      create: event((created) => [reloadNearby(created), createEventRI(created)]),
      update: event((updated) => [reloadNearby(updated), updateEventRI(updated)]),
      delete: event((deleted) => [reloadNearby(deleted), deleteEventRI(deleted)]),
    },
    clear: () => [clearEventsRI()],
    clearsWithFilter: true,
  },
  contacts: {
    path: ({ accountId = '', userId = '', mode = '' }) =>
      `${joinPath('/users', userId, accountId)}?mode=${encodeURIComponent(mode)}&account_id=${encodeURIComponent(accountId)}`,
    changes: {
      refresh: all(
        'users',
        readContact,
      )((users) => [addContactListRI(users), addMappableContactListRI(users.filter(isMappable))]),
      create: contact((user) => [
        createContactListRI(user),
        ...(isMappable(user) ? [createMappableContactListRI(user)] : []),
      ]),
      update: contact((user) => [updateContactListRI(user), updateMappableContactListRI(user)]),
      delete: contact((user) => [deleteContactListRI(user), deleteMappableContactListRI(user)]),
    },
    clear: () => [clearContactListRI(), clearMappableContactListRI()],
  },
  alerts: {
    path: () => '/alerts',
    changes: {
      refresh: ({ events, checkins, panic }) => [
        addAlertEventsRI(recordsOf(events)),
        addAlertCheckinsRI(recordsOf(checkins)),
        addAlertPanicsRI(recordsOf(panic)),
      ],
    },
    clear: () => [clearAlertCheckinsRI(), clearAlertPanicsRI(), clearAlertEventsRI()],
  },
  filters: {
    path: ({ accountId = '' }) => `${joinPath('/accounts', accountId)}/realtime_filters`,
    changes: {
      refresh: all(
        'realtime_filters',
        record<RIRealtimeFilter>({ id: text }),
      )((filters) => [addRealTimeFiltersRI(filters)]),
    },
    clear: () => [clearRealTimeFilterRI()],
  },
} satisfies Record<string, Stream>;

export type StreamName = keyof typeof streams;

export const addressOf = (name: StreamName, subject: Subject): string =>
  `${globalBaseUrls.currentWSRiskIntelligenceApiEnvironment}/beacon/3${streams[name].path(subject)}`;

export const findStream = (name: StreamName): Stream => streams[name];
