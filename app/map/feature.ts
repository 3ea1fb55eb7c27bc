import type { Feature } from '../core/Feature';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { currentStore } from '../core/store/currentStore';
import { eventFeedMiddleware } from './markers/eventFeedMiddleware';
import { resetMapCamera } from './screen/resetMapCamera';
import { eventFeedReducer } from './shared/events/eventFeedReducer';
import { weatherReducer } from './shared/events/weatherReducer';
import { mapManager } from './shared/map/mapManager';
import { mapReducer, showLocationSharingDialog } from './shared/markers/mapReducer';
import { locationSearchReducer } from './shared/places/locationSearchReducer';

const reducers = { weatherReducer, eventFeedReducer, locationSearchReducer, mapReducer };

export const mapScreens = defineScreens({
  ArdenixMap: { side: 'both', load: () => import('./screen/ArdenixMap').then((m) => m.ArdenixMap) },
});

export const mapFeature: Feature<typeof reducers> = {
  reducers,
  middlewares: { eventFeedMiddleware },
  ports: {
    resetMapCamera,
    showWholeWorld: () => mapManager.setZoom(1),
    showLocationSharingDialog: (isVisible: boolean) => {
      currentStore.dispatch(showLocationSharingDialog(isVisible));
    },
  },
};
