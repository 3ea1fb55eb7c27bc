import { completeCommunityAlert } from '../store/completeCommunityAlert';
import type { CommunityAlert } from '../store/types';

const hour = 3600000;

/** A square around a point; size in degrees. */
const square = (latitude: number, longitude: number, size: number) => [
  {
    shapes: [
      {
        coordinates: [
          [-1, -1],
          [-1, 1],
          [1, 1],
          [1, -1],
          [-1, -1],
        ].map(([up = 0, right = 0]) => ({
          latitude: latitude + up * size,
          longitude: longitude + right * size,
        })),
      },
    ],
  },
];

interface Facts {
  id: string;
  hoursAgo: number;
  lastsHours: number;
  alertType: CommunityAlert['alertType'];
  title: string;
  message: string;
  at: [latitude: number, longitude: number];
}

const sent: Facts[] = [
  {
    id: 'e1',
    hoursAgo: 0.5,
    lastsHours: 8,
    alertType: 'Emergency',
    title: 'Gas leak in the harbour district',
    message:
      'Gas is escaping at Atlantic Avenue. Leave the area between State Street and the aquarium on foot, away from the water. Don’t use lighters or light switches.',
    at: [42.3592, -71.0515],
  },
  {
    id: 'e2',
    hoursAgo: 3,
    lastsHours: 24,
    alertType: 'General',
    title: 'Boil water in Cambridge',
    message:
      'After a burst pipe, boil tap water for one minute before you drink it. Bottled water is handed out at the city hall until 20:00.',
    at: [42.367, -71.106],
  },
  {
    id: 'e3',
    hoursAgo: 26,
    lastsHours: 12,
    alertType: 'General',
    title: 'Marathon: streets closed',
    message: 'Boylston Street and its side streets are closed to cars until the evening.',
    at: [42.35, -71.078],
  },
];

const toAlert =
  (now: number) =>
  ({ hoursAgo, lastsHours, at: [latitude, longitude], ...facts }: Facts): CommunityAlert =>
    completeCommunityAlert({
      ...facts,
      sentOn: new Date(now - hoursAgo * hour).toISOString(),
      expiration: new Date(now + (lastsHours - hoursAgo) * hour).toISOString(),
      latitude,
      longitude,
      boundaries: square(latitude, longitude, 0.008),
    });

export const communityAlerts = (now: number): CommunityAlert[] => sent.map(toAlert(now));
