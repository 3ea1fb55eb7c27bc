import { Constants } from '../core/config/Constants';
import type { Feature } from '../core/Feature';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { currentStore } from '../core/store/currentStore';
import { eventFeedMiddleware } from './events/eventFeedMiddleware';
import { riskLineMiddleware } from './markers/riskLineMiddleware';
import { weatherReducer } from './panel/weatherReducer';
import { resetMapCamera } from './screen/resetMapCamera';
import { locationSearchReducer } from './search/locationSearchReducer';
import { eventFeedReducer } from './shared/eventFeedReducer';
import { mapManager } from './shared/mapManager';
import { mapReducer, showLocationSharingDialog } from './shared/mapReducer';

const reducers = { weatherReducer, eventFeedReducer, locationSearchReducer, mapReducer };

export const mapScreens = defineScreens({
  ArdenixMap: { side: 'both', load: () => import('./screen/ArdenixMap').then((m) => m.ArdenixMap) },
});

export const mapFeature: Feature<typeof reducers> = {
  reducers,
  middlewares: { eventFeedMiddleware, riskLineMiddleware },
  ports: {
    resetMapCamera,
    showSurroundings: () => mapManager.setZoom(Constants.ZOOM_LEVEL_CITY),
    showLocationSharingDialog: (isVisible: boolean) => {
      currentStore.dispatch(showLocationSharingDialog(isVisible));
    },
  },
};
