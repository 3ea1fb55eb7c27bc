import { handleRedirectHalvernEvent } from '../../alerts/shared/handleRedirectHalvernEvent';
import type { AlertListItem } from '../../alerts/types';
import { navigation } from '../../core/navigation/navigation';
import { useAppSelector } from '../../core/store/useAppSelector';

/** Opens an alert where the person reads alerts: on its own screen, or on the map. */
export const useOpenAlert = () => {
  const isMapAlertsOn = useAppSelector((state) => state.featuresReducer.isMapAlertsOn);
  return (eventData: AlertListItem): void =>
    handleRedirectHalvernEvent({ navigation, eventData, isMapAlertsOn });
};
