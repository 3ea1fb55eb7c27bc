import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { isIOS } from '../../core/config/AppConfig';
import { StorageKeys } from '../../core/config/StorageKeys';
import { devicePermissionManager } from '../../core/location/devicePermissionManager';
import { navigation } from '../../core/navigation/navigation';
import { ports } from '../../core/ports';
import { storedFlag } from '../../core/settings/readStoredJson';
import { currentStore } from '../../core/store/currentStore';
import { attemptEach } from '../../core/utils/attempt';
import { localeStrings } from '../../localization/localeStrings';
import { applicationInfo } from '../../platform/device/applicationInfo';
import { permissions } from '../../platform/device/permissions';
import { getLocationNote, getLocationReasonText, OnboardingPage } from './OnboardingPage';

const allowedKey = StorageKeys.LOCATIONS_ALLOWED;

const ask = async (): Promise<void> => {
  const answer = await permissions.request(isIOS ? 'locationWhenInUse' : 'fineLocation');
  const isAllowed = answer === 'granted';
  await storedFlag.write(allowedKey, isAllowed);
  // From iOS 13 on, "always" can only be chosen in the settings.
  const hasAlwaysInSettings = isIOS && parseInt(applicationInfo.osVersion, 10) >= 13;
  if (isAllowed && hasAlwaysInSettings) ports.showLocationSharingDialog(true);
};

/** Asks for the position and starts what depends on it. A refusal or a failure never ends the onboarding. */
const requestLocationPermissions = (): Promise<void> =>
  attemptEach('ONBOARDING', [
    ask,
    async () => devicePermissionManager.checkAccuracy(await storedFlag.read(allowedKey)),
    () => ports.startGeofencing(),
    () => storedFlag.write(StorageKeys.LOCATION_ONBOARDING_DONE, true),
  ]);

/** Somebody whose session has ended reads so there, and what runs on. */
const openSignIn = (): void =>
  navigation.resetRootToLogin(undefined, {
    sessionExpired: currentStore.getState().appReducer.isSessionExpired,
  });

export const OnboardingLocationScreen = () => (
  <OnboardingPage
    id="Location"
    title={localeStrings.locationsText}
    reason={getLocationReasonText()}
    note={getLocationNote()}
    picture={SVGImageAssets.OnboardingLocation}
    onNext={() => requestLocationPermissions().then(openSignIn)}
  />
);
