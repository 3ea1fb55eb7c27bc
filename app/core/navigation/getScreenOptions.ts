import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { navigation } from './navigation';
import type { RouteParams, ScreenEntry } from './ScreenEntry';

export type Transition = NativeStackNavigationOptions['animation'];

/** Header and transition of a route: its stack's own, or a cross-fade where the parameters ask for it. */
export const getScreenOptions =
  (navigationOptions: ScreenEntry['navigationOptions'], transition: Transition) =>
  ({ route }: { route: RouteProp<ParamListBase> }): NativeStackNavigationOptions => {
    const params = (route.params ?? {}) as RouteParams;
    const header =
      typeof navigationOptions === 'function' ? navigationOptions({ params, navigation }) : navigationOptions;
    return {
      ...(header ?? { headerShown: false }),
      animation: params.fadeAnimation === true ? 'fade' : transition,
    };
  };
