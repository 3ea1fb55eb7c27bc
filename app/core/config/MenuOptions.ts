/** The itinerary menus; the menu of one segment counts for itself. */
export const MenuOptions = Object.freeze({
  EXPAND_ALL: 1,
  COLLAPSE_ALL: 2,
  EDIT_ITINERARY: 3,
  DELETE_ITINERARY: 4,
  DELETE_SEGMENT: 1,
} as const);
