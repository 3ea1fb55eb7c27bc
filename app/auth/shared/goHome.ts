import { navigation } from '../../core/navigation/navigation';
import { authorizationManager } from '../../core/network/authorizationManager';
import { restoreUsersSettings } from '../../core/settings/settingsService';
import { loadPermissions } from '../../core/store/loadPermissions';
import type { AppThunk } from '../../core/store/types';
import { attempt } from '../../core/utils/attempt';
import { getProfileRI } from '../../risk-intelligence/shared/getProfileRI';
import { updateEmergencyList } from '../../safety/shared/updateEmergencyList';

const step = (name: string, work: () => unknown): Promise<boolean> => attempt(`HOME: ${name}`, work);

/** The settings need to know who the person is for risk intelligence. */
const loadAccount = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (authorizationManager.jwtToken) await step('risk intelligence', () => dispatch(getProfileRI()));
  await step('personal settings', () => dispatch(restoreUsersSettings()));
};

/** What a person may do, and what their organisation offers them, beside all that the cards of the home screen load. */
export const loadPerson = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { featurePermissions } = getState().permissionsReducer;
  if (featurePermissions.isSOSOn) void updateEmergencyList();
  await Promise.all([step('menu', () => dispatch(loadPermissions())), dispatch(loadAccount())]);
};

/** Every way home but the start, which loads the same behind its first screen. */
export const goHome = (): AppThunk => (dispatch) => {
  navigation.resetRootToTabBar();
  void dispatch(loadPerson());
};
