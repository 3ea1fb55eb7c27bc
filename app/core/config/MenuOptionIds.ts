export const MenuOptionIds = Object.freeze({
  expandAll: 1,
  collapseAll: 2,
  deleteItinerary: 3,
} as const);
