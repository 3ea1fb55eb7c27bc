/**
 * Describes each person's repeating trips without dates. In itineraryRoutes, planTrip puts a trip
 * into a numbered week: everyWeeks decides which weeks count, weekday moves the first midnight on
 * from Monday, and the times of flights and stays are hours from that midnight. The codes in from
 * and to must be keys of the airports table.
 */
interface Flight {
  /** Codes of the airports. */
  from: string;
  to: string;
  airline: string;
  number: string;
  /** Hours after the first midnight of the trip, in universal time. */
  departs: number;
  /**
   * Counted from the same midnight as departs and not in local time, so the difference is the time
   * in the air: from 1 to 7.5 is six and a half hours.
   */
  arrives: number;
}

/**
 * The times count like those of the flights: from 14 until day * 2 + 7, which is 55, runs from
 * 14:00 on the first day to 07:00 on the third.
 */
interface Stay {
  hotel: string;
  address: string;
  phone: string;
  latitude: number;
  longitude: number;
  from: number;
  until: number;
}

/**
 * The id must be unique within a person's list, since a search takes the first match. A weekday
 * above 6 reaches into later weeks: 16 is the Wednesday two weeks on. Flights or stays may be
 * empty but not both, because a trip without any times never appears in the list.
 */
export interface Trip {
  id: string;
  name: string;
  /**
   * Goes out with each flight, so a trip that has only stays doesn't show it.
   */
  locator: string;
  /** The person travels again and again: so many weeks lie between two departures. */
  everyWeeks: number;
  /** Days after Monday. */
  weekday: number;
  /**
   * The order matters: the airport where the first flight departs counts as home when planTrip
   * marks the return flight.
   */
  flights: Flight[];
  stays: Stay[];
}

/**
 * In hours, so day * 2 + 9 is 57, or 09:00 on the third day.
 */
const day = 24;

/** By person. */
export const trips: Readonly<Record<string, Trip[]>> = {
  'p-sam': [
    {
      id: 'client-visit',
      name: 'Client visit in London and Paris',
      locator: 'HX7K2Q',
      everyWeeks: 2,
      weekday: 1,
      flights: [
        { from: 'BOS', to: 'LHR', airline: 'British Airways', number: 'BA 212', departs: 1, arrives: 7.5 },
        {
          from: 'LHR',
          to: 'CDG',
          airline: 'British Airways',
          number: 'BA 332',
          departs: day * 2 + 9,
          arrives: day * 2 + 10.3,
        },
        {
          from: 'CDG',
          to: 'BOS',
          airline: 'Air France',
          number: 'AF 334',
          departs: day * 4 + 12,
          arrives: day * 4 + 20,
        },
      ],
      stays: [
        {
          hotel: 'Hotel Lamplighter',
          address: '18 Aldwych, London, United Kingdom',
          phone: '+442079460188',
          latitude: 51.5129,
          longitude: -0.1174,
          from: 14,
          until: day * 2 + 7,
        },
        {
          hotel: 'Hôtel des Trois Ponts',
          address: '31 Quai de Bourbon, Paris, France',
          phone: '+33199001231',
          latitude: 48.8532,
          longitude: 2.3546,
          from: day * 2 + 13,
          until: day * 4 + 9,
        },
      ],
    },
    {
      id: 'new-york',
      name: 'Conference in New York',
      locator: 'TR41LM',
      everyWeeks: 4,
      weekday: 16,
      flights: [],
      stays: [
        {
          hotel: 'Hotel Eleven Elms',
          address: '211 West 54th Street, New York, United States',
          phone: '+12125550143',
          latitude: 40.7644,
          longitude: -73.983,
          from: 19,
          until: day * 2 + 15,
        },
      ],
    },
  ],
  'p-leo': [
    {
      id: 'singapore',
      name: 'Two weeks in Singapore',
      locator: 'ZQ90PD',
      everyWeeks: 3,
      weekday: 3,
      flights: [
        {
          from: 'LHR',
          to: 'SIN',
          airline: 'British Airways',
          number: 'BA 11',
          departs: 20,
          arrives: day + 9,
        },
        {
          from: 'SIN',
          to: 'LHR',
          airline: 'British Airways',
          number: 'BA 12',
          departs: day * 14 + 15,
          arrives: day * 15 + 5,
        },
      ],
      stays: [],
    },
  ],
};
