import type { ApplicationState } from './applicationState.types';
import { currentState, stateChanged, watchVisibility } from './browser/appStateSwitch';

export const applicationState: ApplicationState = {
  current: currentState,
  subscribe: (listener) => {
    watchVisibility();
    return stateChanged.listen(listener);
  },
};
