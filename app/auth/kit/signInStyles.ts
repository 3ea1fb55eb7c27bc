import { StyleSheet } from 'react-native';

import { inputBase } from '../../components/forms/inputBase';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { face, FontSize } from '../../components/text/FontFamily';

const text = {
  color: Colors.labelBlackRegular,
  ...face.regular,
  fontSize: FontSize.Medium,
} as const;

/** What the sign-in screens have in common. */
export const signInStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  instruction: {
    alignSelf: 'center',
    maxWidth: 300,
    marginBottom: Margin.XLarge,
    textAlign: 'center',
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Medium,
    lineHeight: 22,
  },
  card: {
    marginBottom: Margin.Tiny,
    padding: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 6px rgba(0,0,0,0.12)',
  },
  field: { ...text, ...inputBase, minHeight: 40, padding: 0 },
  /** What stands beside a field and belongs to it. */
  text,
  or: {
    marginVertical: Margin.Medium,
    textAlign: 'center',
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Regular,
  },
  label: { color: Colors.blackBoldText, ...face.bold, fontSize: FontSize.Regular },
});
