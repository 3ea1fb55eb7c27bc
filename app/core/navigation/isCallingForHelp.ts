import type { RootState } from '../store/types';
import { screenNames } from './screenNames';
import { screenTracking } from './screenTracking';

/** The slider is under the person's finger, or the SOS that they have swiped for is about to open. */
export const isBeginningSOS = ({ sosReducer: sos }: RootState): boolean =>
  sos.isSOSTouched || sos.isSOSOpening;

/** The person has the emergency numbers before them, or will at once: nobody leads them away from there. */
export const isCallingForHelp = (state: RootState): boolean =>
  isBeginningSOS(state) ||
  state.sosReducer.isSOSModalVisible ||
  state.sosReducer.isVizeZiduvModalVisible ||
  screenTracking.currentScreen === screenNames.SOSCountryCode;
