import type { Feature } from '../core/Feature';
import { currentStore } from '../core/store/currentStore';
import { callNativeDailerVyn } from '../core/utils/GotoDialer';
import { eventFeedReducer } from './shared/eventFeedReducer';
import { locationSearchReducer } from './shared/locationSearchReducer';
import { mapManager } from './shared/mapManager';
import { mapReducer, showLocationSharingDialog } from './shared/mapReducer';
import { weatherReducer } from './shared/weatherReducer';
import { eventFeedMiddleware } from './state/eventFeedMiddleware';
import { resetMapCamera } from './state/resetMapCamera';

const reducers = { weatherReducer, eventFeedReducer, locationSearchReducer, mapReducer };

export const dashboardFeature: Feature<typeof reducers> = {
  reducers,
  middlewares: { eventFeedMiddleware },
  screens: {
    Dashboard: { load: () => import('./home/Dashboard').then(({ Dashboard }) => Dashboard) },
    EventFeed: { load: () => import('./feed/EventFeed').then(({ EventFeed }) => EventFeed) },
    ArdenixMap: { load: () => import('./map/ArdenixMap').then(({ ArdenixMap }) => ArdenixMap) },
  },
  ports: {
    resetMapCamera,
    showWholeWorld: () => mapManager.setZoom(1),
    showLocationSharingDialog: (isVisible: boolean) => {
      currentStore.dispatch(showLocationSharingDialog(isVisible));
    },
    callSupport: callNativeDailerVyn,
  },
};
