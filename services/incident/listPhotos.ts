import type { Store } from '../store/createStore';

/** The ids of an incident's photos, in their order. */
export const listPhotos = (store: Store, incidentId: string): string[] =>
  store.incidentPhotos
    .filter((photo) => photo.incidentId === incidentId)
    .sort((one, other) => one.index - other.index)
    .map(({ id }) => id);
