import type { AppThunk } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import type { TextKey } from '../../localization/types';
import { updateAllSegmentsData } from '../state/segmentsReducer';

export const ItineraryScreenType = Object.freeze({
  EDIT: 'EDIT',
} as const);

/** What the menus of a trip are made of: the editor's, and the one over the map. */
export const MenuOptionIds = Object.freeze({
  expandAll: 1,
  collapseAll: 2,
  editItinerary: 3,
  deleteItinerary: 4,
} as const);

type OptionId = (typeof MenuOptionIds)[keyof typeof MenuOptionIds];

const texts: Record<OptionId, TextKey> = {
  [MenuOptionIds.expandAll]: 'expand',
  [MenuOptionIds.collapseAll]: 'collapse',
  [MenuOptionIds.editItinerary]: 'editItinerary',
  [MenuOptionIds.deleteItinerary]: 'deleteItinerary',
};

export const getOptionItems = (...ids: OptionId[]) =>
  ids.map((id) => ({
    id,
    name: localeStrings[texts[id]],
    isDestructive: id === MenuOptionIds.deleteItinerary,
  }));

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
