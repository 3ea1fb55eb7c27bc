import { globalBaseUrls } from '../../core/config/HostUrl';

export type Portal = 'console' | 'account' | 'identity';

const workspace = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';

/** Scheme, host and port, and nothing that only looks like them. */
export const originOf = (address: string): string | undefined =>
  /^https?:\/\/[^/?#@\\\s]+(?=[/?#]|$)/i.exec(address)?.[0].toLowerCase();

const escape = (text: string): string => text.replace(/[.*+?^${}()|[\]\\/]/g, '\\$&');

const patternOf = (...addresses: string[]): string => {
  const origins = addresses.map((address) =>
    (originOf(address) ?? '').split('[workspace]').map(escape).join(workspace),
  );
  return `^(?:${origins.filter(Boolean).join('|') || '$.'})$`;
};

/** Which origins belong to a portal of the environment in force. */
const patterns = (): Record<Portal, string> => {
  const { currentWorkspaceLoginEnvironment, currentAccountPortalEnvironment } = globalBaseUrls;
  const { currentIdentityBaseUri, currentIdentityRedirectUri } = globalBaseUrls;
  return {
    console: patternOf(currentWorkspaceLoginEnvironment),
    account: patternOf(currentAccountPortalEnvironment),
    identity: patternOf(currentIdentityBaseUri, currentIdentityRedirectUri),
  };
};

/** The portal that an address belongs to. Messages from other origins are ignored. */
export const portalOf = (address: string): Portal | undefined => {
  const origin = originOf(address);
  const found = Object.entries(patterns()).find(([, pattern]) => origin && new RegExp(pattern).test(origin));
  return found?.[0] as Portal | undefined;
};

/** Runs a text only where it belongs: the view may have gone to another page in the meantime. */
export const onlyInPortals = (script: string): string => {
  const own = JSON.stringify(Object.values(patterns()).join('|'));
  return `(function () { if (new RegExp(${own}).test(location.origin)) { ${script} } })();`;
};
