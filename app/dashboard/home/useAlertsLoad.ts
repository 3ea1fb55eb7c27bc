import { initialState } from '../../alerts/shared/alertListReducer';
import { useAppSelector } from '../../core/store/useAppSelector';

/** How the load of the alerts stands. Until one has succeeded, no alerts doesn't mean all clear. */
export const useAlertsLoad = (): 'running' | 'failed' | 'done' =>
  useAppSelector(({ alertListReducer: { isLoading, alerts } }) => {
    if (isLoading) return 'running';
    return alerts === initialState.alerts ? 'failed' : 'done';
  });
