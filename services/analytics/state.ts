import type { AnswerOption } from '../store/types';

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
  readBy: string[];
  deliveredTo: string[];
}

export const communityState = () => ({
  /** The clock's alerts that somebody has seen, with who has read them. */
  communityAlerts: new Map<string, CommunityAlert>(),
});
