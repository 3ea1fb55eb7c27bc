/*
 * Makes a stack component from a list of screen names in two steps: the navigator is made at the
 * call, the screens at the first render of the wrapper.
 */
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useMemo } from 'react';

import { createScreen } from './createScreen';
import type { Transition } from './getScreenOptions';
import type { ScreenName } from './screenNames';

/** A stack of screens, registered by name in the given order. Swipe-back is off everywhere. */
export const createStack = (
  names: readonly ScreenName[],
  initialRouteName: ScreenName,
  transition?: Transition,
) => {
  const Stack = createNativeStackNavigator<ParamListBase>();
  const StackWrapper = () => {
    // Reading the registry this late lets areas register after the stack was created. The empty
    // array drops names without an entry, and memoising keeps each screen's component the same
    // between renders.
    const screens = useMemo(() => names.flatMap((name) => createScreen(name, transition) ?? []), []);
    return (
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={{ headerTitleAlign: 'center', gestureEnabled: false }}
      >
        {screens.map((screen) => (
          <Stack.Screen key={screen.name} {...screen} />
        ))}
      </Stack.Navigator>
    );
  };
  return StackWrapper;
};
