import { initialState } from '../../alerts/shared/alertListReducer';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';

type Load = 'running' | 'failed' | 'done';

const readLoad = ({ alertListReducer: { isLoading, alerts, error } }: RootState): Load => {
  if (isLoading) return 'running';
  const isEmptyByFailure = alerts.length === 0 && error !== undefined;
  return alerts === initialState.alerts || isEmptyByFailure ? 'failed' : 'done';
};

/** How the load of the alerts stands. After a failed one, no alerts doesn't mean all clear. */
export const useAlertsLoad = (): Load => useAppSelector(readLoad);
