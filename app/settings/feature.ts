import type { Feature } from '../core/Feature';
import { ProfileManagementReducer } from './state/ProfileManagementReducer';

const reducers = { ProfileManagementReducer };

export const settingsFeature: Feature<typeof reducers> = {
  reducers,
  screens: {
    Settings: { load: () => import('./main/SettingsScreen').then((m) => m.SettingsScreen) },
    SwitchAccount: { load: () => import('./account/SwitchAccountScreen').then((m) => m.SwitchAccountScreen) },
  },
};
