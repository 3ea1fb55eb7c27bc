import type { ParamListBase } from '@react-navigation/native';
import type { createNativeStackNavigator } from '@react-navigation/native-stack';

/** Screens above one another, without headers: each draws its own. Returns the navigator and its `Screen`. */
export type CreateScreenStack = () => ReturnType<typeof createNativeStackNavigator<ParamListBase>>;
