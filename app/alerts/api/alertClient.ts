import { client } from '../../core/network/client';

/** Somebody else's alert, or one that the service has deleted. */
export const isGone = (reply: { fate: string; reason?: string } | undefined): boolean =>
  reply?.reason === 'notThere' || reply?.reason === 'notAllowed';

/** The client of the notification service for everything about a person's alerts. */
export const alertClient = (timeoutMs?: number) => client(undefined, { isPersonal: true, timeoutMs });
