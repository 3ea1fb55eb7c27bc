import type { Feature } from '../core/Feature';
import type { ScreenTable } from '../core/navigation/ScreenEntry';
import { ProfileManagementReducer } from './state/ProfileManagementReducer';

/** Only development builds have it: a release doesn't even contain its code. */
const developerScreens: ScreenTable = __DEV__
  ? {
      DevelopmentMenu: {
        load: () => import('./developer/DevelopmentMenuScreen').then((m) => m.DevelopmentMenuScreen),
      },
    }
  : {};

const reducers = { ProfileManagementReducer };

export const settingsFeature: Feature<typeof reducers> = {
  reducers,
  screens: {
    ...developerScreens,
    EditProfile: { load: () => import('./profile/EditProfileScreen').then((m) => m.EditProfileScreen) },
    ReportProblem: { load: () => import('./support/ReportProblemScreen').then((m) => m.ReportProblemScreen) },
    Settings: { load: () => import('./main/SettingsScreen').then((m) => m.SettingsScreen) },
    Subscriptions: {
      load: () => import('./subscriptions/SubscriptionsScreen').then((m) => m.SubscriptionsScreen),
    },
    SwitchAccount: { load: () => import('./account/SwitchAccountScreen').then((m) => m.SwitchAccountScreen) },
  },
};
