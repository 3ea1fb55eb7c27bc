/*
 * Renders a flight card and a rental card from one moment and checks that both show the same day,
 * time and zone. The expected texts are computed with `Date` in the zone of the machine, so they
 * move along with it.
 */
import { screen } from '@testing-library/react-native';

import { render } from '../../../test/render';
import { formatZone } from '../../core/utils/dateTimeUtils';
import { joinFeatures } from '../../start/joinFeatures';
import type { FlightUISegment } from '../types';
import { CarDetailsCard, FlightDetailsCard } from './SegmentCard';
import { getAirUISegment, getCarSegment } from './setSelectedItineraryData';

beforeAll(joinFeatures);

// Wherever the tests run, one of these has another clock than the phone.
test.each(['2027-03-15T19:00:00.0000000+05:30', '2027-03-15T19:00:00-07:00'])(
  'a car that is picked up when the flight lands has the same time on its card: %s',
  (moment) => {
    // The seven-digit fraction is cut off for `Date`, while the cards get the full text. The first
    // moment is 13:30 UTC, the second 02:00 UTC on the next day.
    const time = new Date(moment.replace('.0000000', ''));
    const flight = { ...getAirUISegment({ stopDateTimeUTC: moment }), id: 1 } satisfies FlightUISegment;
    render(
      <>
        <FlightDetailsCard item={flight} readonly />
        <CarDetailsCard item={{ ...getCarSegment({ startDateTimeUTC: moment }), id: 2 }} />
      </>,
    );
    const day = time.toLocaleDateString('en-US', { year: 'numeric', month: '2-digit', day: '2-digit' });
    const clock = time.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' });
    expect(screen.getByText(day)).toBeOnTheScreen();
    const zone = formatZone(time);
    // The flight card has a 24-hour clock and the rental a 12-hour one, hence two forms of one
    // time. `toLocaleTimeString` may put a narrow no-break space before AM or PM, which is turned
    // into a plain one.
    expect(screen.getByText(`${time.toTimeString().slice(0, 5)} ${zone}`)).toBeOnTheScreen();
    expect(screen.getByDisplayValue(`${day} @ ${clock.replace('\u202f', ' ')} ${zone}`)).toBeOnTheScreen();
  },
);
