import type { Feature } from '../core/Feature';
import type { ScreenTable } from '../core/navigation/ScreenEntry';
import { currentStore } from '../core/store/currentStore';
import { LoginLoader } from './entry/LoginLoader';
import {
  restore_InvitationCodeInfo,
  restoreSessionInfo,
  saveSessionInfo,
} from './session/restoreSessionInfo';
import { ardenixReducer } from './shared/ardenixReducer';
import { checkPermissions } from './shared/checkPermissions';
import { countryCodeReducer } from './shared/countryCodeReducer';
import { isValidToken } from './shared/isValidToken';
import { loginReducer, setUserAgent, setUserType } from './shared/loginReducer';
import { logout } from './shared/logout';
import { selectAccountReducer } from './shared/selectAccountReducer';
import { sessionExpiration } from './shared/sessionExpiration';
import { vynReducer } from './shared/vynReducer';
import { WorkSpaceScreen } from './workspace/WorkSpaceScreen';

const reducers = { ardenixReducer, countryCodeReducer, loginReducer, selectAccountReducer, vynReducer };

const signInMissing = () => import('./entry/SignInMissingScreen').then((m) => m.SignInMissingScreen);

const screens: ScreenTable = {
  LoadingScreen: { component: LoginLoader },
  WorkSpace: { component: WorkSpaceScreen },
  RegionSelector: { load: () => import('./region/RegionSelectorScreen').then((m) => m.RegionSelectorScreen) },
  RequestVerificationCode: {
    load: () => import('./code/RequestVerificationCodeScreen').then((m) => m.RequestVerificationCodeScreen),
  },
  CountryCode: { load: () => import('./countries/CountryCodeView').then((m) => m.CountryCodeView) },
  EnterVerificationCode: {
    load: () => import('./code/EnterVerificationCodeScreen').then((m) => m.EnterVerificationCodeScreen),
  },
  SelectAccount: { load: () => import('./accounts/SelectAccountScreen').then((m) => m.SelectAccountScreen) },
  OnboardingNotifications: {
    load: () =>
      import('./onboarding/OnboardingNotificationsScreen').then((m) => m.OnboardingNotificationsScreen),
  },
  OnboardingLocation: {
    load: () => import('./onboarding/OnboardingLocationScreen').then((m) => m.OnboardingLocationScreen),
  },
  ArdenixWebChannel: { load: signInMissing },
  InvitationCode: { load: signInMissing },
};

export const authFeature: Feature<typeof reducers> = {
  reducers,
  screens,
  ports: {
    logout,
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
