import type { Feature } from '../core/Feature';
import { VizeZiduvApiService } from './api/SOSServiceApi';
import { sosTimerReducer } from './shared/sosTimerReducer';
import { sosReducer } from './state/sosReducer';

const reducers = { sosReducer, sosTimerReducer };

export const safetyFeature: Feature<typeof reducers> = {
  reducers,
  ports: { updateVizeZiduvTimer: VizeZiduvApiService.updateTimer },
};
