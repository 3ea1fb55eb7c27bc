import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { face, FontSize } from '../../components/text/FontFamily';

const button = {
  height: 50,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 10,
} as const;
const text = { color: Colors.blackBoldText, ...face.regular } as const;

/** The dialogs at the bottom of the screen that take an answer. */
export const responseModalStyle = StyleSheet.create({
  typed: { justifyContent: 'flex-end', alignItems: 'center', paddingBottom: Padding.Large },
  dialog: { width: '100%', maxWidth: 500 },
  card: {
    flexShrink: 1,
    width: '100%',
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
  },
  header: {
    minHeight: 43,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: Padding.Medium,
    backgroundColor: Colors.modalHeaderBackground,
  },
  headerText: {
    textAlign: 'center',
    textTransform: 'uppercase',
    color: Colors.headerTextColor,
    ...face.bold,
    fontSize: FontSize.Medium,
    letterSpacing: 1,
  },
  questionArea: { flexGrow: 0, maxHeight: 160 },
  question: {
    ...text,
    paddingHorizontal: Padding.Medium,
    paddingTop: Padding.Medium,
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 22,
  },
  body: { flexShrink: 1, padding: Padding.Medium },
  submitButton: { ...button, minHeight: 50, backgroundColor: Colors.primary },
  submitButtonDisabled: { opacity: 1, backgroundColor: Colors.entryPlaceHolder },
  cancelButton: { ...button, marginTop: 4, backgroundColor: Colors.modalCancel },
  doneButton: { ...button, minHeight: 50, marginTop: Padding.Small, backgroundColor: Colors.modalCancel },
  cancelText: {
    color: Colors.primary,
    ...face.regular,
    fontSize: FontSize.Large,
    letterSpacing: 1.3,
  },
  freeForm: { padding: Padding.Small, borderWidth: 1, borderRadius: 10, borderColor: Colors.gray },
  freeFormInput: { ...text, height: 85, padding: 0, textAlignVertical: 'top', fontSize: FontSize.Medium },
  freeFormCounter: {
    ...text,
    alignSelf: 'flex-end',
    color: Colors.labelBlackRegular,
    fontSize: FontSize.Small,
  },
  phone: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Padding.Small,
    borderBottomWidth: 1,
    borderBottomColor: Colors.gray,
  },
  phoneLabel: { ...text, color: Colors.labelBlackRegular, fontSize: FontSize.Small },
  countryCode: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  phoneText: { ...text, fontSize: FontSize.Medium },
  phoneInput: { flex: 1, height: '100%' },
  timeWheels: { height: 200, flexDirection: 'row', justifyContent: 'center' },
  timeWheel: { flex: 1 },
});
