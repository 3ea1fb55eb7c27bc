import { createSignal } from './createSignal';

export type PhoneEventKind =
  'dial' | 'mail' | 'link' | 'store' | 'settings' | 'calendar' | 'file' | 'copy' | 'restart' | 'place';

/** Something that the phone did and a browser can't do. */
export interface PhoneEvent {
  kind: PhoneEventKind;
  /** An address, a page of the settings, a title, a file name or a text. */
  detail: string;
  data?: Record<string, unknown>;
}

const key = 'phone:events';
const longest = 100;

export const eventAdded = createSignal<PhoneEvent>();

/** Oldest first; kept for this tab, so that they survive a restart of the application. */
export const readEvents = (): PhoneEvent[] => JSON.parse(sessionStorage.getItem(key) ?? '[]') as PhoneEvent[];

export const recordEvent = (kind: PhoneEventKind, detail: string, data?: Record<string, unknown>): void => {
  const event: PhoneEvent = data ? { kind, detail, data } : { kind, detail };
  sessionStorage.setItem(key, JSON.stringify([...readEvents(), event].slice(-longest)));
  eventAdded.tell(event);
};
