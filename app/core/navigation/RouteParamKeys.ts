import type {
  AlertFollowUp,
  AlertId,
  AlertResponse,
  AlertResponseRequest,
  KnownAlert,
} from '../../alerts/types';
import type { ScreenToNavigate, WebPageParams } from '../../auth/types';
import type { SentrelDraft } from '../../checkin/types';
import type { Picture } from '../../platform/device/pictures.types';
import type { ContactProfile } from '../../settings/types';
import type { ServiceTime } from '../utils/dateTimeUtils';
import type { ScreenName } from './screenNames';

/** A screen's header and its way in; any route can carry them. */
interface CommonParams {
  title?: string;
  subtitle?: string;
  fadeAnimation?: boolean;
  isDisableHeaderCloseIcon?: boolean;
  /** The menu or the dashboard led here. */
  fromDashboard?: boolean;
}

interface TypedParams {
  /** What was typed before another screen covered this one. */
  typed?: string;
}

interface SignInEntryParams {
  /** The person comes from a session that has ended. */
  sessionExpired?: boolean;
  isShowSessionExpiredPopup?: boolean;
  screenToNavigate?: ScreenToNavigate;
}

interface MapParams {
  alertId?: AlertId;
  didPressAlert?: boolean;
  /** What is known of that alert. */
  alert?: KnownAlert;
  /** The map shows a trip; its events can't be opened. */
  isViewItinerary?: boolean;
  /** Closing what the map shows leads back to where the person came from. */
  shouldNavigateBack?: boolean;
}

/** What each screen can be given. A screen that isn't listed takes the common parameters alone. */
export interface RouteParamKeys {
  AlertDetail: {
    alertId: AlertId;
    /** The answers as the list knew them. */
    responses?: AlertResponse[] | null;
    subtitle?: ServiceTime;
    closeStatus?: boolean;
    respondedStatus?: boolean;
    /** What its list or its notification knew of it. Without it the organisation has sent the alert. */
    alert?: KnownAlert;
    /** The portal has reopened the alert after a new sign-in: there is no way back to its page. */
    lockoutReauthorization?: boolean;
  };
  AlertResponseFollowUp: {
    followup: AlertFollowUp;
    index?: number;
    responseBody: AlertResponseRequest;
    responses?: AlertResponse[];
  };
  ArdenixMap: MapParams;
  /** Whether the traveller agrees to the terms; it outlives a look at them. */
  ArdenixRegistration: { hasAgreed?: boolean };
  /** What was typed before another screen covered this one. */
  ArdenixSignin: { username?: string; password?: string };
  /** The application was closed while the person fetched the code. */
  ArdenixUserNamePassword: { isCodeSent?: boolean };
  ArdenixWebChannel: WebPageParams & SignInEntryParams;
  /** "EDIT" for an itinerary that the portal has. */
  CreateItinerary: { screenType?: string };
  DevelopmentMenu: { screenToNavigate?: ScreenToNavigate };
  EditProfile: {
    /** "REGISTRATION_SCREEN" at the end of a registration. */
    fromScreen?: string;
    /** What was typed before another screen covered this one. */
    contact?: ContactProfile;
  };
  InvitationCode: SignInEntryParams & TypedParams;
  RegionSelector: { screenToNavigate?: ScreenToNavigate };
  RequestVerificationCode: {
    screenToNavigate?: ScreenToNavigate;
    /** What was typed before another screen covered this one. */
    phone?: string;
    email?: string;
  };
  SenderDashboardWeb: WebPageParams & SignInEntryParams;
  SelectCheckOutDate: { place: { formatted_address: string; place_id: string } };
  SentrelConfirmation: {
    detail: SentrelDraft;
    photos: Picture[];
  };
  SentrelIncidentDetail: { id: string; title: string };
  SentrelSuccessMessage: { sentrelTitle?: string; sentrelDate?: ServiceTime };
  SentrelNewIncident: {
    /** The place as the person has picked it, and what they had typed before another screen covered this one. */
    detail: SentrelDraft;
    photos?: Picture[];
    /** The application was ended while a photo was being taken. */
    isAddingPhoto?: boolean;
    isCustomOnClose?: boolean;
  };
  SettingWeb: WebPageParams;
  ViewView: {
    /** The extension in lower case; `FileViewer` lists those that can be shown. */
    fileType?: string;
    filePath: string;
    headers?: { Authorization?: string };
  };
  Web: WebPageParams;
  WorkSpace: SignInEntryParams & TypedParams;
}

export type ParamsOf<Name extends ScreenName> = Omit<CommonParams, keyof Own<Name>> & Own<Name>;
type Own<Name extends ScreenName> = Name extends keyof RouteParamKeys ? RouteParamKeys[Name] : object;

/** The parameters after a screen's name; they may be left out where none is needed. */
export type ParamsAfter<Name extends ScreenName> =
  object extends Own<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];
