import { ProtectedView } from '../../../auth/shared/ProtectedView';
import { screenNames } from '../../../core/navigation/screenNames';

/** In place of what another try wouldn't bring either: its service wants the person to sign in again. */
export const ProtectedReport = () => (
  <ProtectedView automationId="ProtectedReport" screenName={screenNames.ArdenixMap} />
);
