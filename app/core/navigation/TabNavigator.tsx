import { View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { createStack } from './createStack';
import { screenNames } from './screenNames';
import { TabBar } from './TabBar';

/** All screens of a signed-in person. */
const DashboardStack = createStack(
  [
    screenNames.Dashboard,
    screenNames.ArdenixMap,
    screenNames.AlertDetail,
    screenNames.AlertFollowUpCountryCode,
    screenNames.AlertList,
    screenNames.AlertResponseFollowUp,
    screenNames.ConferenceBridgeNumbers,
    screenNames.CheckIn,
    screenNames.SearchLocation,
    screenNames.SelectCheckOutDate,
    screenNames.Sentrel,
    screenNames.SentrelConfirmation,
    screenNames.SentrelHistory,
    screenNames.SentrelIncidentDetail,
    screenNames.SentrelNewIncident,
    screenNames.SentrelSuccessMessage,
    screenNames.EditProfile,
    screenNames.ReportProblem,
    screenNames.Settings,
    screenNames.Subscriptions,
    screenNames.SwitchAccount,
    screenNames.SOS,
    screenNames.SOSCountryCode,
    screenNames.SOSTimer,
    screenNames.CreateItinerary,
    screenNames.Travel,
    screenNames.TravelItinerary,
    screenNames.SettingWeb,
    screenNames.RequestVerificationCode,
    screenNames.ArdenixWebChannel,
    screenNames.SenderDashboardWeb,
    screenNames.LanguageCode,
    screenNames.ViewView,
    screenNames.EventFeed,
    screenNames.ArdenixRegisterSuccess,
  ],
  () => screenNames.Dashboard,
  'slide_from_bottom',
);

/** The shell of a signed-in person: one stack, and below it a bar of our own making. */
export const TabNavigator = () => (
  <View style={{ flex: 1 }} {...testProperties('TabNavigator', true)}>
    <View style={{ flex: 1 }}>
      <DashboardStack />
    </View>
    <TabBar />
  </View>
);
