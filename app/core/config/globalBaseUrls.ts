/**
 * The base addresses of the environment in force. Read them at each request: they change with the
 * environment. `currentWorkspaceLoginEnvironment` holds "[workspace]": fill a copy.
 */
export const globalBaseUrls = {
  currentEnvironment: '',
  currentIncidentEnvironment: '',
  currentNamespaceEnvironment: '',
  currentIdentityBaseUri: '',
  currentIdentityRedirectUri: '',
  currentWorkspaceLoginEnvironment: '',
  currentArdenixLoginEnvironment: '',
  currentAccountPortalEnvironment: '',
  currentSelfPortalEnvironment: '',
  currentSelfPortalId: 0,
  currentAnalyticStoreEnvironment: '',
  currentVaultelEnvironment: '',
  currentWSRiskIntelligenceApiEnvironment: '',
  currentRiskIntelligenceApiEnvironment: '',
  currentRiskLineApiEnvironment: '',
};
