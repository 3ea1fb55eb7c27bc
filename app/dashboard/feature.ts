import type { Feature } from '../core/Feature';
import { defineScreens } from '../core/navigation/ScreenEntry';
import { callNativeDailerVyn } from '../core/utils/GotoDialer';

const reducers = {};

export const dashboardScreens = defineScreens({
  Dashboard: { side: 'signedIn', load: () => import('./home/Dashboard').then((m) => m.Dashboard) },
  EventFeed: { side: 'signedIn', load: () => import('./feed/EventFeed').then((m) => m.EventFeed) },
});

export const dashboardFeature: Feature<typeof reducers> = {
  reducers,
  ports: { callSupport: callNativeDailerVyn },
};
