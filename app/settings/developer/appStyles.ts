import { StyleSheet } from 'react-native';

/** The invitation section of the developer menu. */
export const appStyles = StyleSheet.create({
  developerMenuSectionTitle: { marginTop: 16, marginBottom: 10, marginHorizontal: 20, textAlign: 'center' },
  developerMenuHeaderText: { marginVertical: 10, marginHorizontal: 20, textAlign: 'center' },
  bypassLoginButton: { marginTop: 16, marginHorizontal: 24, marginBottom: 24 },
});
