import type { AppStateStatus } from 'react-native';
import { AppState } from 'react-native';

import type { ApplicationState, ApplicationStateName } from './applicationState.types';

const names: ApplicationStateName[] = ['active', 'background', 'inactive'];

const toName = (status: AppStateStatus): ApplicationStateName =>
  names.find((name) => name === status) ?? 'unknown';

export const applicationState: ApplicationState = {
  current: () => toName(AppState.currentState),
  subscribe: (listener) => {
    const subscription = AppState.addEventListener('change', (status) => listener(toName(status)));
    return () => subscription.remove();
  },
};
