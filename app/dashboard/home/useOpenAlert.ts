import { initialState } from '../../alerts/shared/alertListReducer';
import { handleRedirectHalvernEvent } from '../../alerts/shared/handleRedirectHalvernEvent';
import type { AlertListItem } from '../../alerts/types';
import { navigation } from '../../core/navigation/navigation';
import type { RootState } from '../../core/store/types';
import { useAppSelector } from '../../core/store/useAppSelector';

/** Opens an alert where the person reads alerts: on its own screen, or on the map. */
export const useOpenAlert = () => {
  const isMapAlertsOn = useAppSelector((state) => state.featuresReducer.isMapAlertsOn);
  return (eventData: AlertListItem): void =>
    handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
};

type Load = 'running' | 'failed' | 'done';

const readLoad = ({ alertListReducer: { isLoading, alerts, error } }: RootState): Load => {
  if (isLoading) return 'running';
  const isEmptyByFailure = alerts.length === 0 && error !== undefined;
  return alerts === initialState.alerts || isEmptyByFailure ? 'failed' : 'done';
};

/** How the load of the alerts stands. After a failed one, no alerts doesn't mean all clear. */
export const useAlertsLoad = (): Load => useAppSelector(readLoad);
