import { currentState, stateChanged, watchVisibility } from '../browser/appStateSwitch';
import type { ApplicationState } from './applicationState.types';

export const applicationState: ApplicationState = {
  current: currentState,
  subscribe: (listener) => {
    watchVisibility();
    return stateChanged.listen(listener);
  },
};
