import { StyleSheet } from 'react-native';

import { noOutline } from '../forms/inputBase';
import { Colors } from '../styles/Colors';
import { face, FontSize } from '../text/FontFamily';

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
    ...face.bold,
    fontSize: FontSize.Large,
  },
  description: {
    marginHorizontal: 24,
    marginBottom: 24,
    textAlign: 'center',
    color: Colors.alertDescriptionColor,
    ...face.regular,
    fontSize: FontSize.Regular,
  },
  selectionDescription: { marginTop: 6, fontSize: FontSize.Medium },
  description2: { ...face.bold, fontSize: FontSize.Medium },
  row: { flexDirection: 'row', borderTopWidth: 0.5, ...hairline },
  column: { flexGrow: 0, flexShrink: 1 },
  button: { height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  rowButton: { flex: 1, borderEndWidth: 0.5, ...hairline },
  lastRowButton: { borderEndWidth: 0 },
  columnButton: { borderTopWidth: 0.5, ...hairline },
  disabledButton: { opacity: 0.4 },
  label: { ...label, ...face.regular, fontSize: FontSize.Regular },
  defaultLabel: { ...label, ...face.bold, fontSize: FontSize.Regular },
  confirmLabel: { ...label, color: blue, ...face.bold, fontSize: FontSize.Large },
  backLabel: { ...label, color: blue, ...face.regular, fontSize: FontSize.Large },
});
