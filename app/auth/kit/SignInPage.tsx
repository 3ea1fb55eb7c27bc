import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';

import { useScreenInsets } from '../../components/common/useScreenInsets';
import { Padding } from '../../components/styles/Padding';
import { LoginHeaderView } from './LoginHeaderView';
import { LogoView } from './LogoView';
import { signInStyles } from './signInStyles';

interface Props {
  children: ReactNode;
  /** Stays at the bottom edge while there is room for it. */
  footer?: ReactNode;
  /** Without it the page has no back button. */
  onBackPress?: () => void;
  onTapLogo?: () => void;
}

/** The common frame of the sign-in screens: it scrolls where the keyboard leaves too little room. */
export const SignInPage = ({ children, footer, onBackPress, onTapLogo }: Props) => {
  const { bottom } = useScreenInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={signInStyles.page}>
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: bottom + Padding.Small }]}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
      >
        <LogoView onTap={onTapLogo} />
        <View style={styles.form}>{children}</View>
        {footer}
        <LoginHeaderView shouldHideBackButton={!onBackPress} onBackPress={onBackPress} />
      </ScrollView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  form: { flexGrow: 1, paddingHorizontal: Padding.Medium },
});
