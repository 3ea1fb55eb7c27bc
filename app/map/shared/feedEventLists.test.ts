import { filterFeedEventsByCountry, getFeedEvents, sortFeedEventsByDistance } from './feedEventLists';

const inMinutes = (minutes: number): string => new Date(Date.now() + minutes * 60_000).toISOString();
const event = {
  latitude: 51.5,
  longitude: -0.1,
  issueTimeLocal: inMinutes(-5),
  expireTimeLocal: inMinutes(5),
  countryCode: 'GB',
};

it.each([
  ['an event that is under way', event, 1],
  ['one that is over', { ...event, expireTimeLocal: inMinutes(-1) }, 0],
  ['one without an end', { ...event, expireTimeLocal: undefined }, 0],
  ['one without a beginning', { ...event, issueTimeLocal: undefined }, 0],
  ['one on the equator', { ...event, latitude: 0 }, 1],
  ['one without a place', { ...event, latitude: 0, longitude: 0 }, 0],
])('lists %s', (_case, each, count) => {
  expect(getFeedEvents([each])).toHaveLength(count);
});

it('finds the events of a country', () => {
  const events = [event, { ...event, countryCode: 'US' }, { ...event, countryCode: undefined }];
  expect(filterFeedEventsByCountry(events, 'gb')).toEqual([event]);
});

it('puts the nearest event first, by numbers and not by letters', () => {
  const events = ['25', '9', '100'].map((distance) => ({ distance }));
  expect(sortFeedEventsByDistance(events).map(({ distance }) => distance)).toEqual(['9', '25', '100']);
  expect(events[0]).toEqual({ distance: '25' });
});
