import type { Feature } from '../core/Feature';
import { defineScreens, type LazyView } from '../core/navigation/ScreenEntry';
import { ProfileManagementReducer } from './state/ProfileManagementReducer';

/** Only development builds have it: a release doesn't even contain its code. */
const developmentMenu: LazyView = __DEV__
  ? { load: () => import('./developer/DevelopmentMenuScreen').then((m) => m.DevelopmentMenuScreen) }
  : {};

const reducers = { ProfileManagementReducer };

export const settingsFeature: Feature<typeof reducers> = { reducers };

export const settingsScreens = defineScreens({
  DevelopmentMenu: { side: 'signedOut', ...developmentMenu },
  LanguageCode: {
    side: 'both',
    load: () => import('./language/LanguageCodeScreen').then((m) => m.LanguageCodeScreen),
  },
  EditProfile: {
    side: 'both',
    load: () => import('./profile/EditProfileScreen').then((m) => m.EditProfileScreen),
  },
  ReportProblem: {
    side: 'signedIn',
    load: () => import('./support/ReportProblemScreen').then((m) => m.ReportProblemScreen),
  },
  Settings: { side: 'signedIn', load: () => import('./main/SettingsScreen').then((m) => m.SettingsScreen) },
  Subscriptions: {
    side: 'signedIn',
    load: () => import('./subscriptions/SubscriptionsScreen').then((m) => m.SubscriptionsScreen),
  },
  SwitchAccount: {
    side: 'signedIn',
    load: () => import('./account/SwitchAccountScreen').then((m) => m.SwitchAccountScreen),
  },
});
