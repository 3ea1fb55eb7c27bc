import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { DashboardStack } from './DashboardStack';
import { TabBar } from './TabBar';

const Tabs = createBottomTabNavigator<ParamListBase>();
const renderTabBar = () => <TabBar />;

/** The shell of a signed-in person: one stack, and below it a bar of our own making. */
export const TabNavigator = () => (
  <View style={{ flex: 1 }} {...testProperties('TabNavigator', true)}>
    <Tabs.Navigator initialRouteName="HomeTab" tabBar={renderTabBar} screenOptions={{ headerShown: false }}>
      <Tabs.Screen name="HomeTab" component={DashboardStack} />
    </Tabs.Navigator>
  </View>
);
