/*
 * Checks the events of the clock at fixed times, handed over in seconds, so the results don't
 * depend on when the tests run.
 */
import { findPastEvent, listLiveEvents } from './liveEvents';

const hour = 3600;
const start = Date.parse('2027-01-01T00:00:00Z') / 1000;
/** Two weeks in steps that meet every minute of the hour. */
const times = Array.from({ length: 300 }, (_, index) => start + Math.round(index * 1.09 * hour));

it('something happens in London, Berlin, Paris and New York at every hour', () => {
  const towns = ['London', 'Berlin', 'Paris', 'New York'];
  const quiet = times.flatMap((now) => {
    // The list also holds events that ended up to two hours ago; those don't count as something
    // happening now.
    const busy = listLiveEvents(now).filter(({ until }) => until > now);
    // Each idle town is collected by name, so a failure shows which towns were quiet.
    return towns.filter((town) => !busy.some(({ place }) => place === town));
  });
  expect(quiet).toEqual([]);
});

it('changes with the clock: events begin, get news, end, and stay readable', () => {
  const before = listLiveEvents(start);
  const after = new Map(listLiveEvents(start + 3 * hour).map((event) => [event.id, event]));
  const stayed = before.filter(({ id }) => after.has(id));
  expect(stayed.length).toBeGreaterThan(0);
  expect(stayed.length).toBeLessThan(before.length);
  expect(stayed.some(({ id, description }) => after.get(id)?.description !== description)).toBe(true);
  // Proves that an event stays on the list for a while after its end.
  expect(before.some(({ until }) => until < start)).toBe(true);

  const gone = before.find(({ id }) => !after.has(id));
  // The event left the list long ago, yet its id alone is enough to build it again with the same
  // title.
  expect(findPastEvent(gone?.id ?? '', start + 400 * hour)?.title).toBe(gone?.title);
  // The same id asked for before its event has begun must give nothing.
  expect(findPastEvent([...after.keys()].at(-1) ?? '', start - 100 * hour)).toBeUndefined();
});
