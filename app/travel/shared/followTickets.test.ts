import { startApp } from '../../../test/startApp';
import { followers } from '../../core/lifecycle/followers';
import { followZone } from '../../core/utils/clock';
import { updateAllSegmentsData } from '../state/segmentsReducer';
import { toPlaceClock } from '../time/placeClock';
import type { FlightUISegment } from '../types';
import { followTickets } from './followTickets';

afterEach(() => jest.restoreAllMocks());

it('keeps the time of a ticket, also when the application has begun twice in one process', async () => {
  const { dispatch, getState } = await startApp();
  let timeZone = 'Europe/London';
  const inZone = () => ({ timeZone }) as Intl.ResolvedDateTimeFormatOptions;
  jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockImplementation(inZone);
  const departureDate = Date.parse('2026-12-21T10:05:00Z');
  const flightSegments = [{ departureDate } as unknown as FlightUISegment];
  dispatch(updateAllSegmentsData({ flightSegments, hotelSegments: [], trainSegments: [], carSegments: [] }));
  followers.begin(followTickets);
  followers.begin(followTickets);
  timeZone = 'Asia/Kolkata';
  followZone();
  expect(getState().TravelItineraryReducer.flightSegments).toEqual([
    { departureDate: toPlaceClock(departureDate, 'Europe/London') },
  ]);
});
