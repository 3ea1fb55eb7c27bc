import type { AnswerOption, GivenAnswer, Receipt } from '../store/types';

/** A public alert that the analytics store keeps for the people of a community. */
export interface CommunityAlert {
  id: string;
  workspace: string;
  title: string;
  message: string;
  sentOn: string;
  expiration: string;
  alertType: 'Emergency' | 'General';
  initiator: string;
  initiatorFullname: string;
  latitude: number;
  longitude: number;
  areaName?: string;
  adminDistrict?: string;
  countryCode?: string;
  boundaries: { shapes: { coordinates: { latitude: number; longitude: number }[] }[] }[];
  options: AnswerOption[];
  /** Takes no answers any more. */
  closed: boolean;
  /** What everybody has done with it from the beginning. */
  read?: boolean;
  responses?: GivenAnswer[];
  /** Of those who have heard of it. */
  receipts: Receipt[];
}

export const communityState = () => ({
  /** The clock's alerts that somebody has seen, with what they did with them. */
  communityAlerts: new Map<string, CommunityAlert>(),
  /** From consoles and tests, beside the others. */
  sentCommunityAlerts: [] as CommunityAlert[],
});
