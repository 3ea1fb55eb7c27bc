import { View } from 'react-native';

import { ErrorBoundary } from '../components/screen/ErrorBoundary';
import { LoadFailed } from '../components/screen/LoadFailed';
import { testProperties } from '../components/styles/testProperties';
import { screenNames } from '../core/navigation/screenNames';
import { createStack } from './createStack';
import { TabBar } from './TabBar';

/** All screens of a signed-in person. */
const DashboardStack = createStack('signedIn', () => screenNames.Dashboard, 'slide_from_bottom');

/** The shell of a signed-in person: one stack, and below it a bar of our own making. */
export const TabNavigator = () => (
  <View style={{ flex: 1 }} {...testProperties('TabNavigator', true)}>
    <View style={{ flex: 1 }}>
      <DashboardStack />
    </View>
    <ErrorBoundary renderFailure={(retry) => <LoadFailed isInCard onRetry={retry} />}>
      <TabBar />
    </ErrorBoundary>
  </View>
);
