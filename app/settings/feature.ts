import type { Feature } from '../core/Feature';
import { defineScreens, type LazyView } from '../core/navigation/ScreenEntry';
import { ProfileManagementReducer } from './state/ProfileManagementReducer';

/** Only development builds have these: a release doesn't even contain their code. */
const developmentMenu: LazyView = __DEV__
  ? { load: () => import('./developer/DevelopmentMenuScreen').then((m) => m.DevelopmentMenuScreen) }
  : {};
const hubMenu: LazyView = __DEV__
  ? { load: () => import('./developer/ArdenixHubMenuScreen').then((m) => m.ArdenixHubMenuScreen) }
  : {};

const reducers = { ProfileManagementReducer };

export const settingsFeature: Feature<typeof reducers> = { reducers };

export const settingsScreens = defineScreens({
  DevelopmentMenu: { side: 'signedOut', ...developmentMenu },
  ArdenixHubMenu: { side: 'signedOut', ...hubMenu },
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
