import type { SentrelDraft } from '../app/checkin/types';

/** What somebody has written of an incident. */
export const smokeReport = {
  id: 'draft-1',
  title: 'Smoke in the hall',
  details: 'Third floor',
  sentrelAddress: [10.7389, 59.9133],
  sentrelAddressInfo: 'Gate 4, Oslo',
} satisfies SentrelDraft;
