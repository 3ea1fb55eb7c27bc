import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { localeStrings } from '../../localization/localeStrings';
import { getLocationReasonText } from './brandReason';
import { goToWorkspace } from './goToWorkspace';
import { OnboardingPage } from './OnboardingPage';
import { requestLocationPermissions } from './requestLocationPermissions';

export const OnboardingLocationScreen = () => (
  <OnboardingPage
    id="Location"
    title={localeStrings.locationsText}
    reason={getLocationReasonText()}
    picture={SVGImageAssets.OnboardingLocation}
    onNext={() => requestLocationPermissions().then(goToWorkspace)}
  />
);
