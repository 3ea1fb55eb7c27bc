import { setSelectedItineraryData } from '../editor/setSelectedItineraryData';
import type { PortalItinerary } from '../types';
import {
  deleteCarSegmentData,
  deleteFlightSegmentData,
  setErrorsFlightSegments,
  updateAllSegmentsData,
  updateFlightSegmentData,
} from './segmentsReducer';
import {
  clearAllPresentTravelData,
  resetTravelItineraryData,
  setErrorsTravelPurpose,
  setRailwayTypesData,
  setTravelPurpose,
  setUpcomingItineraries,
  TravelItineraryReducer,
} from './TravelItineraryReducer';

const itinerary: PortalItinerary = {
  id: 'trip-1',
  recordLocator: 'XY12',
  tripName: 'Fair',
  airSegments: [
    {
      carrierCode: 'BA',
      startLocationCode: 'LHR',
      stopLocationCode: 'BER',
      startDateTimeUTC: '2024-06-01T10:00:00.0000000Z',
      returnSegment: true,
    },
    { carrier: 'Blue Air', carrierCode: 'BL', flightNumber: '7' },
  ],
  hotelSegments: [{ hotelName: 'Park', phone: '123' }],
  carSegments: [{ carCompany: 'Wheels' }],
};

const open = TravelItineraryReducer(undefined, setSelectedItineraryData(itinerary));
const [first, second] = open.flightSegments.map(({ id }) => id) as [number, number];

it('opens an itinerary of the portal in the editor', () => {
  const start = Date.UTC(2024, 5, 1, 10);
  expect(first).not.toBe(second);
  expect(open).toMatchObject({
    id: 'trip-1',
    selectedItineraryId: 'trip-1',
    travelPurpose: { text: 'Fair', errorMessage: '' },
    flightSegments: [
      {
        expanderLabel: 'LHR - BER ',
        routeDirection: { value: true, name: 'Inbound' },
        airLine: {},
        departureDate: start,
        departureTime: start,
        arrivalDate: '',
        departureAirport: { name: '', code: 'LHR' },
      },
      { expanderLabel: 'Flight A', routeDirection: { value: false }, airLine: { code: 'BL' } },
    ],
    hotelSegments: [{ expanderLabel: 'Park', phoneNumber: '123', checkInDate: '' }],
    trainSegments: [],
    carSegments: [{ carCompany: 'Wheels', shouldCollapse: false }],
  });
});

it('changes, checks and deletes one segment and leaves the others', () => {
  const changed = TravelItineraryReducer(
    open,
    updateFlightSegmentData({ uniqueId: first, key: 'flightNumber', value: '9' }),
  );
  const checked = TravelItineraryReducer(
    changed,
    setErrorsFlightSegments(first, { airLine: 'missing', unknown: 'dropped' }),
  );
  const again = TravelItineraryReducer(checked, setErrorsFlightSegments(first, { flightNumber: 'wrong' }));
  expect(checked.flightSegments[0]).toMatchObject({ flightNumber: '9', errors: { airLine: 'missing' } });
  expect(checked.flightSegments[0]?.errors).not.toHaveProperty('unknown');
  expect(again.flightSegments[0]?.errors).toMatchObject({ airLine: '', flightNumber: 'wrong' });
  expect(again.flightSegments[1]).toBe(open.flightSegments[1]);
  const { flightSegments } = TravelItineraryReducer(again, deleteFlightSegmentData(first));
  expect(flightSegments).toEqual([open.flightSegments[1]]);
  const [car] = open.carSegments;
  expect(TravelItineraryReducer(open, deleteCarSegmentData(car?.id ?? 0)).carSegments).toEqual([]);
});

it('empties the editor alone, or everything', () => {
  const listed = TravelItineraryReducer(open, setUpcomingItineraries([itinerary]));
  const closed = TravelItineraryReducer(listed, clearAllPresentTravelData());
  expect(closed).toMatchObject({ id: '', flightSegments: [], upcomingItineraries: [itinerary] });
  const initial = TravelItineraryReducer();
  expect(TravelItineraryReducer(listed, resetTravelItineraryData())).toEqual({ ...initial, draft: 2 });
  const { flightSegments, hotelSegments, trainSegments, carSegments } = initial;
  const none = { flightSegments, hotelSegments, trainSegments, carSegments };
  expect(TravelItineraryReducer(open, updateAllSegmentsData(none))).toEqual({ ...open, ...none });
});

it('keeps the old message while the purpose is typed', () => {
  const checked = TravelItineraryReducer(open, setErrorsTravelPurpose({ travelPurpose: 'missing' }));
  const typed = TravelItineraryReducer(checked, setTravelPurpose({ key: 'travelPurpose', value: 'Visit' }));
  expect(typed.travelPurpose).toEqual({ text: 'Visit', errorMessage: 'missing' });
});

it('offers one rail company for each id', () => {
  const companies = [
    { id: 7, name: 'A' },
    { id: 3, name: 'B' },
    { id: 7, name: 'C' },
  ];
  const { railwayTypeList } = TravelItineraryReducer(undefined, setRailwayTypesData(companies));
  expect(railwayTypeList.map(({ name }) => name)).toEqual(['B', 'C']);
});
