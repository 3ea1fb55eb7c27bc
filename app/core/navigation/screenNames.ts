/** Every route that can be opened. An area registers its screen in `feature.ts`. */
const names = [
  'LoadingScreen',
  'RequestVerificationCode',
  'LanguageCode',
  'OnboardingNotifications',
  'OnboardingLocation',
  'EnterVerificationCode',
  'SelectAccount',
  'WorkSpace',
  'LoginNavigator',
  'CountryCode',
  'ArdenixSignin',
  'ArdenixUserNamePassword',
  'ArdenixRegistration',
  'RegionSelector',
  'ArdenixRequestRegistrationCode',
  'ArdenixRegisterSuccess',
  'Dashboard',
  'AlertDetail',
  'AlertResponseFollowUp',
  'AlertList',
  'ConferenceBridgeNumbers',
  'AlertFollowUpCountryCode',
  'Settings',
  'SettingWeb',
  'SwitchAccount',
  'ReportProblem',
  'Subscriptions',
  'EditProfile',
  'SelectCheckOutDate',
  'CheckIn',
  'SearchLocation',
  'SOSCountryCode',
  'SOSTimer',
  'Sentrel',
  'SentrelNewIncident',
  'SentrelConfirmation',
  'SentrelSuccessMessage',
  'SentrelHistory',
  'SentrelIncidentDetail',
  'ArdenixMap',
  'Web',
  'Offline',
  'SenderDashboardWeb',
  'DevelopmentMenu',
  'ArdenixHubMenu',
  'BottomTabNavigator',
  'ArdenixWebChannel',
  'ViewView',
  'EventFeed',
  'Travel',
  'CreateItinerary',
  'InvitationCode',
  'SOS',
  'TravelItinerary',
] as const;

/** Known to listeners and to the portal's pages, but no screen of their own. */
const reserved = ['Reports', 'Welcome'] as const;

export type ScreenName = (typeof names)[number];

/** The two sides of the application are routes that hold the others. */
export type OpenedScreen = Exclude<ScreenName, 'LoginNavigator' | 'BottomTabNavigator'>;

/** A value equals its name, but for `SentrelNavigator`. */
export const screenNames = Object.freeze({
  ...Object.fromEntries([...names, ...reserved].map((name) => [name, name])),
  SentrelNavigator: 'SentrelStackNavigator',
}) as Readonly<{ [Name in ScreenName | (typeof reserved)[number]]: Name }> & {
  readonly SentrelNavigator: 'SentrelStackNavigator';
};
