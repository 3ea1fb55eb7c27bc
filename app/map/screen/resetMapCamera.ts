import { currentStore } from '../../core/store/currentStore';
import { mapManager } from '../shared/mapManager';
import { selectEventDetails } from '../shared/mapReducer';

/** A new history of screens starts with nothing selected on the map. */
export const resetMapCamera = (keepsZoom: boolean): void => {
  const { zoom } = mapManager;
  mapManager.reset();
  currentStore.dispatch(selectEventDetails(null));
  if (keepsZoom) mapManager.setZoom(zoom);
};
