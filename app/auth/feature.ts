import type { Feature } from '../core/Feature';
import type { ScreenEntry, ScreenTable } from '../core/navigation/ScreenEntry';
import { currentStore } from '../core/store/currentStore';
import { checkPermissions } from './shared/checkPermissions';
import { loginReducer, setUserAgent, setUserType } from './shared/loginReducer';
import { logout } from './shared/logout';
import { reportSignOuts } from './shared/reportSignOuts';
import { restore_InvitationCodeInfo, restoreSessionInfo, saveSessionInfo } from './shared/restoreSessionInfo';
import { isValidToken, sessionExpiration } from './shared/sessionExpiration';
import { ardenixReducer } from './state/ardenixReducer';
import { countryCodeReducer } from './state/countryCodeReducer';
import { selectAccountReducer } from './state/selectAccountReducer';
import { vynReducer } from './state/vynReducer';
import { WorkSpaceScreen } from './workspace/WorkSpaceScreen';

const reducers = { ardenixReducer, countryCodeReducer, loginReducer, selectAccountReducer, vynReducer };

const webPage: ScreenEntry = { load: () => import('./portal/WebPage').then((m) => m.WebPage) };

/** The entries of all brands: `signInEntry()` says which one is the running brand's. */
const entries: ScreenTable = {
  WorkSpace: { component: WorkSpaceScreen },
  ArdenixWebChannel: webPage,
  InvitationCode: {
    load: () => import('./invitation/InvitationCodeScreen').then((m) => m.InvitationCodeScreen),
  },
};

const screens: ScreenTable = {
  ...entries,
  SenderDashboardWeb: webPage,
  SettingWeb: webPage,
  Web: webPage,
  RegionSelector: { load: () => import('./region/RegionSelectorScreen').then((m) => m.RegionSelectorScreen) },
  RequestVerificationCode: {
    load: () => import('./code/RequestVerificationCodeScreen').then((m) => m.RequestVerificationCodeScreen),
  },
  CountryCode: { load: () => import('./code/CountryCodeView').then((m) => m.CountryCodeView) },
  EnterVerificationCode: {
    load: () => import('./code/EnterVerificationCodeScreen').then((m) => m.EnterVerificationCodeScreen),
  },
  SelectAccount: { load: () => import('./code/SelectAccountScreen').then((m) => m.SelectAccountScreen) },
  ArdenixSignin: { load: () => import('./identity/ArdenixSigninScreen').then((m) => m.ArdenixSigninScreen) },
  ArdenixRegistration: {
    load: () => import('./registration/ArdenixRegistrationScreen').then((m) => m.ArdenixRegistrationScreen),
  },
  ArdenixUserNamePassword: {
    load: () =>
      import('./registration/ArdenixUserNamePasswordScreen').then((m) => m.ArdenixUserNamePasswordScreen),
  },
  ArdenixRequestRegistrationCode: {
    load: () =>
      import('./registration/ArdenixRequestRegistrationCodeScreen').then(
        (m) => m.ArdenixRequestRegistrationCodeScreen,
      ),
  },
  ArdenixRegisterSuccess: {
    load: () =>
      import('./registration/ArdenixRegisterSuccessScreen').then((m) => m.ArdenixRegisterSuccessScreen),
  },
  OnboardingNotifications: {
    load: () =>
      import('./onboarding/OnboardingNotificationsScreen').then((m) => m.OnboardingNotificationsScreen),
  },
  OnboardingLocation: {
    load: () => import('./onboarding/OnboardingLocationScreen').then((m) => m.OnboardingLocationScreen),
  },
};

export const authFeature: Feature<typeof reducers> = {
  reducers,
  screens,
  overlays: [
    {
      place: 'cover',
      isShown: (state) => state.loginReducer.isLeavingPortal,
      load: () => import('./portal/PortalSignOut').then((m) => m.PortalSignOut),
    },
  ],
  ports: {
    logout,
    reportSignOuts,
    setSessionExpiration: sessionExpiration.setSessionExpiration,
    checkForExpireSession: sessionExpiration.checkForExpireSession,
    isValidToken,
    checkPermissions,
    restoreInvitationCodeInfo: restore_InvitationCodeInfo,
    restoreSessionInfo,
    saveSessionInfo,
    setUserType: (loginType, userType) => void currentStore.dispatch(setUserType(loginType, userType)),
    setUserAgent: (userAgent) => void currentStore.dispatch(setUserAgent(userAgent)),
  },
};
