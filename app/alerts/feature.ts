import type { Feature } from '../core/app/Feature';
import { replyReducer } from './reply/replyReducer';
import { alertDetailReducer } from './shared/alertDetailReducer';
import { alertListReducer } from './shared/alertListReducer';
import { notificationReducer } from './state/notificationReducer';
import { pushReducer } from './state/pushReducer';

const reducers = { alertDetailReducer, alertListReducer, notificationReducer, pushReducer, replyReducer };

export const alertsFeature: Feature<typeof reducers> = {
  reducers,
};
