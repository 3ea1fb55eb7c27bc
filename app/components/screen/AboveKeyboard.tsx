import { KeyboardAvoidingView, type KeyboardAvoidingViewProps } from 'react-native';

import { useWindowInsets } from './useWindowInsets';

/** Keeps its end above an open keyboard, which Android draws over the application. */
export const AboveKeyboard = (props: KeyboardAvoidingViewProps) => {
  // The view takes its own place for the window's. Screens and dialogs begin below the bars at its top.
  const { top } = useWindowInsets();
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} {...props} />;
};
