import { StyleSheet } from 'react-native';

import { noOutline } from '../forms/inputBase';
import { Colors } from '../styles/Colors';
import { FontSize, RTLFontFamily } from '../styles/FontFamily';

const blue = '#007AFF';
const label = { textAlign: 'center', color: Colors.buttonTextColor } as const;
const hairline = { borderColor: Colors.seperatorColor };

export const dialogStyle = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: 40,
    backgroundColor: Colors.alertDialogBackground,
    ...noOutline,
  },
  card: { flexShrink: 1, overflow: 'hidden', borderRadius: 15, backgroundColor: Colors.offWhite },
  texts: { flexGrow: 0, flexShrink: 1 },
  title: {
    marginVertical: 15,
    marginHorizontal: 10,
    textAlign: 'center',
    color: Colors.alertTitleColor,
    fontFamily: RTLFontFamily.Bold,
    fontSize: FontSize.Large,
  },
  description: {
    marginHorizontal: 24,
    marginBottom: 24,
    textAlign: 'center',
    color: Colors.alertDescriptionColor,
    fontFamily: RTLFontFamily.Regular,
    fontSize: FontSize.Regular,
  },
  selectionDescription: { marginTop: 6, fontSize: FontSize.Medium },
  description2: { fontFamily: RTLFontFamily.Bold, fontSize: FontSize.Medium },
  row: { flexDirection: 'row', borderTopWidth: 0.5, ...hairline },
  column: { flexGrow: 0, flexShrink: 1 },
  button: { height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  rowButton: { flex: 1, borderEndWidth: 0.5, ...hairline },
  lastRowButton: { borderEndWidth: 0 },
  columnButton: { borderTopWidth: 0.5, ...hairline },
  disabledButton: { opacity: 0.4 },
  label: { ...label, fontFamily: RTLFontFamily.Regular, fontSize: FontSize.Regular },
  defaultLabel: { ...label, fontFamily: RTLFontFamily.Bold, fontSize: FontSize.Regular },
  confirmLabel: { ...label, color: blue, fontFamily: RTLFontFamily.Bold, fontSize: FontSize.Large },
  backLabel: { ...label, color: blue, fontFamily: RTLFontFamily.Regular, fontSize: FontSize.Large },
});
