import { useAppSelector } from '../../core/store/useAppSelector';
import { initialState } from '../../alerts/shared/alertListReducer';

/** False while the alerts load, and as long as no load has succeeded: no alerts then doesn't mean all clear. */
export const useAreAlertsKnown = (): boolean =>
  useAppSelector(
    ({ alertListReducer: { isLoading, alerts } }) => !isLoading && alerts !== initialState.alerts,
  );
