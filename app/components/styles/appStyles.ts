import { StyleSheet } from 'react-native';

import { FontFamily, FontSize } from './FontFamily';

const heading = { marginHorizontal: 20, textAlign: 'center', fontFamily: FontFamily.LATO_REGULAR } as const;

export const appStyles = StyleSheet.create({
  developerMenuSectionTitle: { ...heading, marginTop: 16, marginBottom: 10, fontSize: FontSize.XXLarge },
  developerMenuHeaderText: { ...heading, marginVertical: 10, fontSize: FontSize.Large },
  bypassLoginButton: { marginTop: 16, marginHorizontal: 24, marginBottom: 24 },
});
