/*
 * Styles two developer menu texts and a button. Both texts spread the shared heading first, then
 * add their own vertical margins and font size.
 */
import { StyleSheet } from 'react-native';

import { face, FontSize } from '../text/FontFamily';

const heading = { marginHorizontal: 20, textAlign: 'center', ...face.regular } as const;

export const appStyles = StyleSheet.create({
  developerMenuSectionTitle: { ...heading, marginTop: 16, marginBottom: 10, fontSize: FontSize.XXLarge },
  developerMenuHeaderText: { ...heading, marginVertical: 10, fontSize: FontSize.Large },
  bypassLoginButton: { marginTop: 16, marginHorizontal: 24, marginBottom: 24 },
});
