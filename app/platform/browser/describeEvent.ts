/*
 * Turns a phone event into one line of text: the verb of its kind, then its detail.
 */
import type { PhoneEvent, PhoneEventKind } from './phoneEvents';

const verbs: Record<PhoneEventKind, string> = {
  dial: 'Dialled',
  mail: 'Wrote to',
  link: 'Opened',
  store: 'Opened the store:',
  settings: 'Opened the settings:',
  calendar: 'Saved in the calendar:',
  file: 'Opened the file',
  copy: 'Copied',
  restart: 'Restarted the',
  place: 'Stands in',
};

/** "tel://+15550100" reads "+15550100". */
const withoutScheme = (address: string): string =>
  decodeURIComponent(address.replace(/^[a-z]+:(\/\/)?/i, ''));

/**
 * Only these kinds lose the scheme and are percent-decoded; a link's address is shown as it came.
 */
const hasScheme: PhoneEventKind[] = ['dial', 'mail'];

export const describeEvent = ({ kind, detail }: PhoneEvent): string =>
  `${verbs[kind]} ${hasScheme.includes(kind) ? withoutScheme(detail) : detail}`;
