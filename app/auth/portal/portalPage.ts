import { globalBaseUrls } from '../../core/config/HostUrl';
import { featureManager } from '../../core/store/featureManager';
import type { RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';
import type { WebPageParams } from '../types';

/** A name becomes part of the host, so only a plain host label may. */
const isHostLabel = (name: string): boolean => /^[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?$/i.test(name);

/** The console's address for a workspace; none for a name that no workspace can have. */
export const fillWorkspace = (address: string, workspace = ''): string | undefined =>
  isHostLabel(workspace) ? address.replace('[workspace]', workspace) : undefined;

/** The community's people sign in on the account portal first, then the console takes them over. */
export type Stage = 'account' | 'console';

type SignInState = Pick<RootState, 'loginReducer' | 'vynReducer'>;

/** Where travellers with the accepted invitation code sign in. */
export const invitationPage = ({ vynReducer }: Pick<SignInState, 'vynReducer'>): string =>
  `${globalBaseUrls.currentAccountPortalEnvironment}/${encodeURIComponent(vynReducer.invitationCode)}`;

/** Where the running brand signs people in. None for a workspace that can't be one. */
export const signInPage = ({ loginReducer, vynReducer }: SignInState, stage: Stage): string | undefined => {
  const { currentWorkspaceLoginEnvironment: console } = globalBaseUrls;
  if (featureManager.IsArdenixApp)
    return stage === 'account'
      ? globalBaseUrls.currentArdenixLoginEnvironment
      : fillWorkspace(console, 'ardenix');
  if (featureManager.IsVynApp) return invitationPage({ vynReducer });
  return fillWorkspace(console, loginReducer.workSpaceName);
};

/** What the screen of the portals gets to have somebody sign in on a page. */
export const portalPage = (address: string, more?: WebPageParams): WebPageParams => ({
  URL: address,
  NAVIGATIONTYPE: localeStrings.exitText,
  webview_login: true,
  webview_first_load: true,
  ...more,
});
