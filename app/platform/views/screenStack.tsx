import { createNativeStackNavigator } from '@react-navigation/native-stack';

import type { CreateScreenStack } from './screenStack.types';

export const createScreenStack: CreateScreenStack = () => createNativeStackNavigator();
