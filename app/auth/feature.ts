import type { Feature } from '../core/Feature';
import { keep } from '../core/known/keptFacts';
import { defineScreens, type LazyView } from '../core/navigation/ScreenEntry';
import { isSender } from '../core/session/sessionReducer';
import { currentStore } from '../core/store/currentStore';
import { areRightsKnown, setFeaturePermissions } from '../core/store/permissionsReducer';
import { resumeLeavingPortals } from './portal/leavePortals';
import { checkPermissions } from './session/checkPermissions';
import { reportSignOuts } from './session/reportSignOuts';
import { restore_InvitationCodeInfo, restoreSessionInfo } from './session/restoreSessionInfo';
import { loginReducer, showSessionTimeoutDialog } from './shared/loginReducer';
import { forgetLastPerson, logout } from './shared/logout';
import { sessionExpiration } from './shared/sessionExpiration';
import { readSupportNumber } from './shared/supportService';
import { ardenixReducer } from './state/ardenixReducer';
import { countryCodeReducer } from './state/countryCodeReducer';
import { selectAccountReducer } from './state/selectAccountReducer';
import { setSupportNumber, vynReducer } from './state/vynReducer';
import { WorkSpaceScreen } from './workspace/WorkSpaceScreen';

const reducers = { ardenixReducer, countryCodeReducer, loginReducer, selectAccountReducer, vynReducer };

const webPage: LazyView = { load: () => import('./portal/WebPage').then((m) => m.WebPage) };

/** The developer menu leads there; a release has neither. */
const nativeSignIn: LazyView = __DEV__
  ? { load: () => import('./identity/ArdenixSigninScreen').then((m) => m.ArdenixSigninScreen) }
  : {};

export const authScreens = defineScreens({
  LoadingScreen: {
    side: 'signedOut',
    load: () => import('./onboarding/LoginLoader').then((m) => m.LoginLoader),
  },
  // The entries of the three brands; `signInEntry()` says which one is the running brand's.
  WorkSpace: { side: 'signedOut', component: WorkSpaceScreen },
  ArdenixWebChannel: { side: 'both', ...webPage },
  InvitationCode: {
    side: 'signedOut',
    load: () => import('./invitation/InvitationCodeScreen').then((m) => m.InvitationCodeScreen),
  },

  SenderDashboardWeb: { side: 'signedIn', ...webPage },
  SettingWeb: { side: 'signedIn', ...webPage },
  Web: { side: 'signedOut', ...webPage },
  RegionSelector: {
    side: 'signedOut',
    load: () => import('./region/RegionSelectorScreen').then((m) => m.RegionSelectorScreen),
  },
  RequestVerificationCode: {
    side: 'both',
    load: () => import('./code/RequestVerificationCodeScreen').then((m) => m.RequestVerificationCodeScreen),
  },
  CountryCode: {
    side: 'signedOut',
    load: () => import('./code/CountryCodeView').then((m) => m.CountryCodeView),
  },
  EnterVerificationCode: {
    side: 'signedOut',
    load: () => import('./code/EnterVerificationCodeScreen').then((m) => m.EnterVerificationCodeScreen),
  },
  SelectAccount: {
    side: 'signedOut',
    load: () => import('./code/SelectAccountScreen').then((m) => m.SelectAccountScreen),
  },
  ArdenixSignin: { side: 'signedOut', ...nativeSignIn },
  ArdenixRegistration: {
    side: 'signedOut',
    load: () => import('./registration/ArdenixRegistrationScreen').then((m) => m.ArdenixRegistrationScreen),
  },
  ArdenixUserNamePassword: {
    side: 'signedOut',
    load: () =>
      import('./registration/ArdenixUserNamePasswordScreen').then((m) => m.ArdenixUserNamePasswordScreen),
  },
  ArdenixRequestRegistrationCode: {
    side: 'signedOut',
    load: () =>
      import('./registration/ArdenixRequestRegistrationCodeScreen').then(
        (m) => m.ArdenixRequestRegistrationCodeScreen,
      ),
  },
  ArdenixRegisterSuccess: {
    side: 'both',
    load: () =>
      import('./registration/ArdenixRegisterSuccessScreen').then((m) => m.ArdenixRegisterSuccessScreen),
  },
  OnboardingNotifications: {
    side: 'signedOut',
    load: () =>
      import('./onboarding/OnboardingNotificationsScreen').then((m) => m.OnboardingNotificationsScreen),
  },
  OnboardingLocation: {
    side: 'signedOut',
    load: () => import('./onboarding/OnboardingLocationScreen').then((m) => m.OnboardingLocationScreen),
  },
});

export const authFeature: Feature<typeof reducers> = {
  reducers,
  kept: {
    supportNumber: keep({
      read: readSupportNumber,
      restore: setSupportNumber,
    }),
    rights: keep({
      read: ({ permissionsReducer }) =>
        areRightsKnown(permissionsReducer) ? permissionsReducer.featurePermissions : undefined,
      restore: setFeaturePermissions,
    }),
    // A session on the console may end in the person's pocket, and the application after it. The next start says so.
    hasConsoleEnded: keep({
      read: (state) => state.loginReducer.showDialog && !isSender(state),
      restore: showSessionTimeoutDialog,
    }),
  },
  overlays: [
    {
      place: 'cover',
      isShown: (state) => state.loginReducer.portalsToLeave.length > 0,
      load: () => import('./portal/PortalSignOut').then((m) => m.PortalSignOut),
    },
    {
      place: 'cover',
      isShown: (state) => isSender(state) || state.loginReducer.showDialog === true,
      load: () => import('./session/SenderSession').then((m) => m.SenderSession),
    },
  ],
  ports: {
    logout,
    forgetLastPerson,
    reportSignOuts: async () => {
      await Promise.all([reportSignOuts(), currentStore.dispatch(resumeLeavingPortals())]);
    },
    setSessionExpiration: sessionExpiration.setSessionExpiration,
    checkForExpireSession: sessionExpiration.checkForExpireSession,
    checkPermissions,
    restoreInvitationCodeInfo: restore_InvitationCodeInfo,
    restoreSessionInfo,
  },
};
