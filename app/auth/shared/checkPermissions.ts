import { getUserProfile } from '../../checkin/shared/getUserProfile';
import { Constants } from '../../core/config/Constants';
import { authorizationManager } from '../../core/network/authorizationManager';
import { readStoredJson } from '../../core/settings/readStoredJson';
import { storedFlag } from '../../core/settings/storedFlag';
import { currentStore } from '../../core/store/currentStore';
import { type FeaturePermissions, setFeaturePermissions } from '../../core/store/permissionsReducer';
import { hasPermission } from '../../core/utils/hasPermission';
import { featurePermissionTable } from '../session/featurePermissionTable';
import type { UserDetails } from '../types';

/** Without the service, as it was stored; nobody's when the answer was the end of the session. */
const findProfile = async (): Promise<UserDetails | undefined> => {
  const profile = await getUserProfile();
  if (profile || !authorizationManager.accessToken) return profile;
  return readStoredJson<UserDetails>(Constants.USER_DETAILS);
};

/** Derives from the profile which features the person has. Background runs read one of them from storage. */
export const checkPermissions = async (given?: UserDetails): Promise<void> => {
  const profile = given ?? (await findProfile());
  if (!profile) return;
  const flags = Object.entries(featurePermissionTable).map(
    ([name, [isInBuild, bit]]) => [name, isInBuild && hasPermission(profile, bit)] as const,
  );
  const features: FeaturePermissions = Object.fromEntries(flags);
  await storedFlag.write(Constants.RI.FEATURE_LOCATION_REPORTING, features.isLocationReportingOn === true);
  currentStore.dispatch(setFeaturePermissions(features));
};
