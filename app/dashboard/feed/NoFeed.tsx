import { ProtectedView } from '../../auth/shared/ProtectedView';
import { ResultsNotFound } from '../../components/search/ResultsNotFound';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { screenNames } from '../../core/navigation/screenNames';
import { authorizationManager } from '../../core/network/authorizationManager';
import { localeStrings } from '../../localization/localeStrings';

/** Nobody tells this person of events: that is no all-clear. */
export const NoFeed = () =>
  authorizationManager.jwtToken ? (
    <ResultsNotFound automationId="EventFeed" title={localeStrings.noResultTitleText} />
  ) : (
    <ProtectedView
      automationId="ProtectedEvents"
      picture={SVGImageAssets.EditProfileImage}
      screenName={screenNames.EventFeed}
    />
  );
