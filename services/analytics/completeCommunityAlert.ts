import { clock } from '../gateway/clock';
import type { CommunityAlert } from './state';

const dayMs = 86400000;

export type CommunityAlertFacts = Pick<CommunityAlert, 'id' | 'title' | 'message'> & Partial<CommunityAlert>;

/** What is left out is as usual: a general alert of the city, sent now, for a day. */
export const completeCommunityAlert = (facts: CommunityAlertFacts): CommunityAlert => ({
  workspace: 'ardenix',
  sentOn: new Date(clock.now()).toISOString(),
  expiration: new Date(clock.now() + dayMs).toISOString(),
  alertType: 'General',
  initiator: 'city',
  initiatorFullname: 'City Emergency Office',
  latitude: 42.3592,
  longitude: -71.0567,
  boundaries: [],
  options: [],
  closed: false,
  receipts: [],
  ...facts,
});
