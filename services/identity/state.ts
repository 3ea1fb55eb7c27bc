export interface AuthorizationCode {
  personId: string;
  clientId: string;
  challenge: string;
  redirectUri: string;
}

export const identityState = () => ({
  /** JSON web token to person. */
  identityTokens: new Map<string, string>(),
  /** A browser's sign-in at the portals, by cookie: the JSON web token of its pages. */
  portalSessions: new Map<string, string>(),
  authorizationCodes: new Map<string, AuthorizationCode>(),
  signUpAddresses: new Set<string>(),
});
