import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { NativeStackNavigatorProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import type { CreateScreenStack } from './screenStack.types';

/** The library's own stack measures each of its layers for a header, which takes a start a fifth of its time. */
const Layers = ({ initialRouteName, screenOptions, children }: NativeStackNavigatorProps) => {
  const options = { initialRouteName, screenOptions, children };
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, options);
  return render(
    state.routes.map(({ key }, index) => {
      const isCovered = index < state.index;
      return (
        <View
          key={key}
          aria-hidden={isCovered}
          style={[StyleSheet.absoluteFill, isCovered && styles.covered]}
        >
          {descriptors[key]?.render()}
        </View>
      );
    }),
  );
};

export const createScreenStack = (() => createNavigatorFactory(Layers)()) as unknown as CreateScreenStack;

/** It keeps its size: a list without one forgets where it was scrolled to. */
const styles = StyleSheet.create({ covered: { visibility: 'hidden' } as object });
