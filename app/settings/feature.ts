import type { Feature } from '../core/app/Feature';
import { ProfileManagementReducer } from './state/ProfileManagementReducer';

const reducers = { ProfileManagementReducer };

export const settingsFeature: Feature<typeof reducers> = {
  reducers,
};
