import type { AppThunk } from '../../core/store/types';
import { updateAllSegmentsData } from '../state/segmentsReducer';

export const ItineraryScreenType = Object.freeze({
  EDIT: 'EDIT',
} as const);

export const MenuOptionIds = Object.freeze({
  expandAll: 1,
  collapseAll: 2,
  deleteItinerary: 3,
} as const);

/** The menu of a trip on the map; the menu of one segment counts for itself. */
export const MenuOptions = Object.freeze({
  EXPAND_ALL: 1,
  COLLAPSE_ALL: 2,
  EDIT_ITINERARY: 3,
  DELETE_ITINERARY: 4,
  DELETE_SEGMENT: 1,
} as const);

/** Opens or closes every card of the itinerary. */
export const setIsCollapsedForAllSegment =
  (shouldCollapse: boolean): AppThunk =>
  (dispatch, getState) => {
    const { flightSegments, hotelSegments, trainSegments, carSegments } = getState().TravelItineraryReducer;
    const turn = <Segment extends { shouldCollapse: boolean }>(segments: Segment[]): Segment[] =>
      segments.map((segment) => ({ ...segment, shouldCollapse }));
    dispatch(
      updateAllSegmentsData({
        flightSegments: turn(flightSegments),
        hotelSegments: turn(hotelSegments),
        trainSegments: turn(trainSegments),
        carSegments: turn(carSegments),
      }),
    );
  };
