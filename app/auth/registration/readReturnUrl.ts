import { portalOf } from '../portal/portalPages';

const marker = 'SignIn?ReturnUrl=';

/** What the account portal gives the identity service's sign-in page to come back with. */
export const readReturnUrl = (address: string): string | undefined => {
  const start = address.indexOf(marker);
  if (start < 0 || portalOf(address) !== 'identity') return undefined;
  try {
    return decodeURIComponent(address.slice(start + marker.length));
  } catch {
    return undefined;
  }
};
