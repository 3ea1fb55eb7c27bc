/*
 * Checks that followZone brings both sources of local time up to date after the phone has changed
 * its zone: the hours of a Date, and the Intl writer that formatDay keeps. Each test replaces one
 * of them with an imitation that holds on to its old zone until followZone has run.
 */
import 'dayjs/locale/de';

import { followZone } from './clock';
import { formatDay } from './dateTimeUtils';
import { dayjs } from './dayjs';

const day = 24 * 3600 * 1000;

afterEach(() => {
  jest.restoreAllMocks();
  dayjs.locale('en');
});

/** A phone's engine asks for the clock of a day once, and remembers the answer for 32 spans of days. */
const startEngine = () => {
  const phone = { hoursAhead: 0 };
  const remembered: { around: number; hoursAhead: number }[] = [];
  jest.spyOn(Date.prototype, 'getHours').mockImplementation(function (this: Date) {
    // An answer holds for 19 days on either side, so the 40-day steps of followZone each need a
    // new one.
    let span = remembered.find(({ around }) => Math.abs(around - this.getTime()) < 19 * day);
    if (!span) {
      span = { around: this.getTime(), hoursAhead: phone.hoursAhead };
      remembered.unshift(span);
      // The oldest answers drop out.
      remembered.splice(32);
    }
    return (this.getUTCHours() + span.hoursAhead + 24) % 24;
  });
  return phone;
};

it('reads the clock of where the phone has landed', () => {
  const phone = startEngine();
  // followZone asks about 64 spans, beginning 406 days after this moment, which pushes its
  // remembered answer out of the 32.
  const departure = new Date('2026-12-21T22:49:00Z');
  jest.spyOn(Date, 'now').mockReturnValue(departure.getTime());
  expect(departure.getHours()).toBe(22);
  phone.hoursAhead = -5;
  expect(departure.getHours()).toBe(22);
  followZone();
  expect(departure.getHours()).toBe(17);
});

it('writes the day of where the phone has landed', () => {
  // Taken before the spy is set, or the imitation would call itself.
  const { DateTimeFormat } = Intl;
  let timeZone = 'Europe/London';
  const inZone = (language?: string | string[], options?: Intl.DateTimeFormatOptions) =>
    new DateTimeFormat(language, { timeZone, ...options });
  jest.spyOn(Intl, 'DateTimeFormat').mockImplementation(inZone as typeof DateTimeFormat);
  // English would write the day through dayjs and never reach the Intl writer.
  dayjs.locale('de');
  followZone();
  expect(formatDay('2026-12-21T22:49:00Z')).toBe('21. Dez.');
  timeZone = 'Asia/Kolkata';
  // Raises clockLooks, so a new writer is made; in India 22:49 UTC is 04:19 on the next day.
  followZone();
  expect(formatDay('2026-12-21T22:49:00Z')).toBe('22. Dez.');
});
