import { followers } from '../../core/lifecycle/followers';
import { currentStore } from '../../core/store/currentStore';
import type { AppThunk } from '../../core/store/types';
import { clockLooks } from '../../core/utils/clock';
import { updateAllSegmentsData } from '../state/segmentsReducer';
import { zonesOfStay, zonesOfTrain } from '../time/editorZones';
import { type PartZones, toPlaceClock } from '../time/placeClock';
import type { FlightUISegment } from '../types';

/** Writes all times of a part as the clock of the former zone showed them. */
const writeAnew =
  (formerZone: string) =>
  <Part extends object>(part: Part): Part =>
    Object.fromEntries(
      Object.entries(part).map(([field, value]) => [
        field,
        /(Date|Time)$/.test(field) && value !== '' ? toPlaceClock(value, formerZone) : value,
      ]),
    ) as Part;

/**
 * The open trip holds 10:05 as the moment at which the phone's clock shows that. In another zone it is another moment. Only
 * a part of which nobody knows the place goes by the phone's own clock: its moment stays, and is shown as another time.
 */
const keepTickets =
  (formerZone: string): AppThunk =>
  (dispatch, getState) => {
    const { flightSegments, hotelSegments, trainSegments, carSegments } = getState().TravelItineraryReducer;
    const write = writeAnew(formerZone);
    const flights = flightSegments.map(write);
    const writePlaced =
      <Part extends object>(zonesOf: (part: Part, flights: readonly FlightUISegment[]) => PartZones) =>
      (part: Part): Part => {
        const written = write(part);
        return zonesOf(written, flights).start ? written : part;
      };
    dispatch(
      updateAllSegmentsData({
        flightSegments: flights,
        hotelSegments: hotelSegments.map(writePlaced(zonesOfStay)),
        trainSegments: trainSegments.map(writePlaced(zonesOfTrain)),
        carSegments,
      }),
    );
  };

const phoneZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

/** The times of a ticket stay as they stand there when the phone is taken up in another zone. */
export const followTickets = (): void => {
  let zone = phoneZone();
  const look = (): void => {
    const formerZone = zone;
    zone = phoneZone();
    if (zone !== formerZone) currentStore.dispatch(keepTickets(formerZone));
  };
  followers.add(clockLooks.subscribe(look));
};
