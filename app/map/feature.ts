import type { Feature } from '../core/Feature';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { currentStore } from '../core/store/currentStore';
import { eventFeedMiddleware } from './events/eventFeedMiddleware';
import { resetMapCamera } from './screen/resetMapCamera';
import { eventFeedReducer } from './shared/eventFeedReducer';
import { locationSearchReducer } from './shared/locationSearchReducer';
import { mapManager } from './shared/mapManager';
import { mapReducer, showLocationSharingDialog } from './shared/mapReducer';
import { weatherReducer } from './shared/weatherReducer';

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
