import type { RootState } from '../store/types';
import { useAppSelector } from '../store/useAppSelector';

export const isSOSBannerShown = (state: RootState): boolean => {
  const { isSOSTimerOn } = state.permissionsReducer.featurePermissions;
  const isTimerRunning =
    isSOSTimerOn && state.loginReducer.isLoggedIn === true && state.sosTimerReducer.isRun;
  return isTimerRunning || (state.panicAlertsRIReducer.isPanic && state.featuresReducer.isRIPanicNumber);
};

export const useIsSOSBannerShown = (): boolean => useAppSelector(isSOSBannerShown);
