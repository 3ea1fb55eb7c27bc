/*
 * Builds the stack of sign-in, registration and onboarding screens, which opens on LoadingScreen.
 */
import { createStack } from './createStack';
import { screenNames } from './screenNames';

/**
 * Built once as the module loads, so the component keeps its identity between renders. The start
 * screen has to be among the names, and a name without a registry entry gets no screen.
 */
export const LoginNavigator = createStack(
  [
    screenNames.ArdenixRegisterSuccess,
    screenNames.ArdenixRegistration,
    screenNames.ArdenixRequestRegistrationCode,
    screenNames.ArdenixSignin,
    screenNames.ArdenixUserNamePassword,
    screenNames.CountryCode,
    screenNames.EnterVerificationCode,
    screenNames.LanguageCode,
    screenNames.OnboardingLocation,
    screenNames.OnboardingNotifications,
    screenNames.RequestVerificationCode,
    screenNames.SelectAccount,
    screenNames.WorkSpace,
    screenNames.ArdenixMap,
    screenNames.LoadingScreen,
    screenNames.DevelopmentMenu,
    screenNames.ArdenixHubMenu,
    screenNames.Web,
    screenNames.ArdenixWebChannel,
    screenNames.RegionSelector,
    screenNames.InvitationCode,
    screenNames.ViewView,
    screenNames.EditProfile,
  ],
  screenNames.LoadingScreen,
);
