import { render, screen } from '@testing-library/react-native';

import type { FeedEvent } from '../../map/types';
import { EventFeedItem } from './EventFeedItem';

const london = { latitude: 51.5, longitude: -0.12 };
const square = [
  { lat: 51, lon: -1 },
  { lat: 52, lon: -1 },
  { lat: 52, lon: 1 },
  { lat: 51, lon: 1 },
];
const now = new Date('2026-03-01T12:00:00');
const inHours = (hours: number) => now.getTime() + hours * 3_600_000;

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const flood: FeedEvent = {
  detailKey: 'a',
  eventDescription: 'Flood',
  severity: 'Severe',
  issueTimeLocal: new Date(inHours(-1)).toISOString(),
};

it.each<[string, Partial<FeedEvent>, string[]]>([
  ['around the person', { polygon: square, expireTimeLocal: inHours(2) }, ['High · Expires 2:00 PM', '0 km']],
  ['at a point', { latitude: 51.5, longitude: -0.09 }, ['High', '2.1 km']],
  ['far away, tomorrow', { latitude: 52.5, longitude: -0.12, expireTimeLocal: inHours(24) }, ['111 km']],
  [
    'over, with seconds, somewhere',
    { isRIEvent: true, severity: 'extreme', expireTimeLocal: inHours(-1) / 1000, distance: '7' },
    ['Extreme · Ended', '7 km'],
  ],
  ['of a place', { areaName: 'London', countryCode: 'GB' }, ['Last updated an hour ago · London, GB']],
])('tells how bad an event is, until when and how far away: %s', (_case, event, texts) => {
  render(
    <EventFeedItem item={{ ...flood, ...event }} places={[london]} measurement="km" onPress={jest.fn()} />,
  );
  texts.forEach((text) => expect(screen.getByText(text)).toBeTruthy());
});

it('tells the distance in miles, though the service has measured it in kilometres', () => {
  render(
    <EventFeedItem item={{ ...flood, distance: '5' }} places={[]} measurement="miles" onPress={jest.fn()} />,
  );
  expect(screen.getByText('3.1 miles')).toBeTruthy();
});
