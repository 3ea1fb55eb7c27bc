import { useWindowInsets } from '../../../components/common/useWindowInsets';
import { SOS_BANNER_HEIGHT } from '../../../components/styles/navigationWrapper';
import type { RootState } from '../../store/types';
import { useAppSelector } from '../../store/useAppSelector';

const isBannerUp = (state: RootState): boolean => {
  const { isSOSTimerOn } = state.permissionsReducer.featurePermissions;
  const isPanic = state.featuresReducer.isRIPanicNumber && state.panicAlertsRIReducer.isPanic;
  return (isSOSTimerOn === true && state.sosTimerReducer.isRun) || isPanic;
};

/** Where the open menu begins: at the very top, or under the banner of a running emergency. */
export const useDrawerTop = (): number => {
  const { top } = useWindowInsets();
  return useAppSelector(isBannerUp) ? top + SOS_BANNER_HEIGHT : 0;
};
