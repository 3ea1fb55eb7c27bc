import { localeStrings } from '../../localization/localeStrings';
import type { WebPageParams } from '../types';

/** A name becomes part of the host, so only a plain host label may. */
const isHostLabel = (name: string): boolean => /^[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?$/i.test(name);

/** The console's address for a workspace; none for a name that no workspace can have. */
export const fillWorkspace = (address: string, workspace = ''): string | undefined =>
  isHostLabel(workspace) ? address.replace('[workspace]', workspace) : undefined;

/** What the screen of the portals gets to have somebody sign in on a page. */
export const portalPage = (address: string, more?: WebPageParams): WebPageParams => ({
  URL: address,
  NAVIGATIONTYPE: localeStrings.exitText,
  webview_login: true,
  webview_first_load: true,
  ...more,
});
