import type { Feature } from '../core/Feature';
import { ProfileManagementReducer } from './state/ProfileManagementReducer';

const reducers = { ProfileManagementReducer };

export const settingsFeature: Feature<typeof reducers> = {
  reducers,
  screens: {
    EditProfile: { load: () => import('./profile/EditProfileScreen').then((m) => m.EditProfileScreen) },
    ReportProblem: { load: () => import('./support/ReportProblemScreen').then((m) => m.ReportProblemScreen) },
    Settings: { load: () => import('./main/SettingsScreen').then((m) => m.SettingsScreen) },
    Subscriptions: {
      load: () => import('./subscriptions/SubscriptionsScreen').then((m) => m.SubscriptionsScreen),
    },
    SwitchAccount: { load: () => import('./account/SwitchAccountScreen').then((m) => m.SwitchAccountScreen) },
  },
};
