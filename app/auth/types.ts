import type { CheckInAddress } from '../checkin/types';
import type { NamedCountry } from '../localization/countryNames';

/** The signed-in person's profile. It is stored as received, so it may hold more than this. */
export interface UserDetails {
  id: string;
  firstName?: string;
  lastName?: string;
  organization?: string;
  environment?: string;
  position?: string | null;
  locale?: string;
  initials?: string;
  addresses?: CheckInAddress[];
  /** Bit mask of `FeatureType`. */
  features?: number;
  /** Seconds. */
  sessionTimeout?: number;
}

/** One account of the sign-in answer. */
export interface LoginAccount {
  access_token: string;
  refresh_token: string;
  /** Seconds. */
  expires_in: number;
  profile: UserDetails;
}

/** A session that the person has left, with what it takes to end it at the service. */
export interface LeftSession {
  /** Of the service that has opened it: the next person may be at home in another region. */
  baseUrl: string;
  accessToken: string;
  deviceToken: string;
  contactId: string;
}

/** What an accepted invitation code binds a traveller to. */
export interface InvitationCodeInfo {
  organizationUUID?: string;
  division?: string;
  brandingDescriptor?: string;
  portalId?: string | number;
  workspace?: string;
  portalName?: string;
}

/** What the identity service says of a registration. */
export interface ClientContext {
  allowSignUp?: boolean;
  passwordValidationRules?: { minLength?: number };
}

/** Where a person goes on after a new sign-in in the portal. */
export interface ScreenToNavigate {
  screenName: string;
  /** The profile id of the person who left. */
  id: string;
  props: Record<string, unknown>;
}

/** Route parameters of the screen that shows web pages. */
export interface WebPageParams {
  URL?: string;
  TITLE?: string;
  /** The page is one of the portals, not just a page to read. */
  webview_login?: boolean;
  /** Path of the console to open. */
  webview_tab?: string;
  hideHeader?: boolean;
  /** The header offers the registration. */
  ALLOW_SIGNUP?: boolean;
  screenToNavigate?: ScreenToNavigate;
  NAVIGATIONTYPE?: string;
  webview_first_load?: boolean;
  webview_hide_html_elements?: boolean;
  webview_hide_loader?: boolean;
}

/** One row of the dial-code picker. */
export interface DialCodeEntry extends NamedCountry {
  dial_code: string;
}
