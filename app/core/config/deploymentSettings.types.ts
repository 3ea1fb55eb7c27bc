import type { BrandWord } from './Constants';
import type { Environment } from './Environment';

/** A base address for each environment, without a slash at its end. */
export type Hosts = Readonly<Record<Environment, string>>;

/**
 * "[workspace]" stands in every console address; "[env_name]" and "[se_env_name]" may stand in those of
 * the environment Stack.
 */
export interface HostSettings {
  Qarn: Hosts;
  Incident: Hosts;
  Namespace: Hosts;
  WorkspaceLogin: Hosts;
  Identity: { BaseUri: Hosts; RedirectUri: Hosts };
  SelfPortal: { WebUri: Hosts; BaseUri: Hosts };
  AnalyticStoreApi: Hosts;
  WSRiskIntelligenceApi: Hosts;
  RiskIntelligenceApi: Hosts;
  VaultelApi: Hosts;
  RiskLineApi: Hosts;
}

export interface ServiceKeys {
  /** The map's access token. */
  mapbox: string;
  riskLine: string;
  /** The organisation's own key at the same provider. */
  riskLineCompany: string;
  locationIq: string;
  googlePlaces: string;
}

export interface PlaceServices {
  mapbox: string;
  locationIq: string;
  /** The whole address of the autocomplete endpoint. */
  googlePlaces: string;
}

export interface OutsidePages {
  Privacy: string;
  CopyRight: string;
  EUPrivacy: string;
  VynPrivacyPolicy: string;
  /** A PDF document. */
  VynTermsAndConditions: string;
}

/** Telephone numbers as they are shown: "+", country code and groups of digits. */
export interface SupportContacts {
  USTollFree: string;
  USTollFreeArdenix: string;
  UnitedKingdom: string;
  UIFN: string;
  Email: string;
  ardenixEmail: string;
  vynAustraliaPhoneNumber: string;
  vynUnitedKingdomPhoneNumber: string;
  vynNorthAmericaPhoneNumber: string;
  vynSupportEmail: string;
}

/**
 * What the file of `ALERTS_SETTINGS` holds. `deployment.example.json` has what no build can do without; the rest may be left
 * out. An empty text says that the deployment has no such thing.
 */
export interface DeploymentSettings {
  hosts: HostSettings;
  keys: ServiceKeys;
  places: PlaceServices;
  pages: OutsidePages;
  support: SupportContacts;
  /**
   * The address of a map style. Without one a browser shows the base map of the local back end, and a phone the
   * usual map of its service.
   */
  mapStyle?: string;
  /** The numbers of the applications in Apple's store; in Google's each has its own identifier. */
  appStoreIdentifiers: Readonly<Record<BrandWord, string>>;
  /** What a release offers of the features that developers can switch, by the keys of their switches. */
  features: readonly string[];
}
