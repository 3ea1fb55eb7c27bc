import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Height, Padding, ScreenDimension } from '../../components/styles/sizes';
import { face, FontSize } from '../../components/text/FontFamily';

const ground = '#F6FAFF';
const initialsSize = 37;
const small = { ...face.regular, fontSize: FontSize.Small } as const;

/** The inbox and its rows. */
export const alertListStyle = StyleSheet.create({
  page: { flex: 1, backgroundColor: ground },
  list: { flex: 1 },
  listContent: { paddingTop: 10, paddingBottom: ScreenDimension.ScreenHeight * 0.4 },
  row: {
    minHeight: Height.AlertItem,
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: Padding.Medium,
    paddingVertical: Padding.Regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.dividerGray,
    backgroundColor: ground,
  },
  initials: {
    width: initialsSize,
    height: initialsSize,
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: Padding.Regular,
    borderRadius: initialsSize / 2,
  },
  initialsText: { color: Colors.white, ...face.light, fontSize: 17 },
  texts: { flex: 1 },
  sender: { color: Colors.alertTitleColor, ...face.regular, fontSize: FontSize.Regular },
  message: {
    ...small,
    marginTop: 3,
    color: Colors.alertDescriptionColor,
    lineHeight: 17,
  },
  unread: { ...face.bold },
  end: { flexDirection: 'row', alignItems: 'center', marginStart: Padding.XSmall },
  attachment: { width: 12, height: 14, marginEnd: 18 },
  time: { ...small, color: Colors.labelBlackRegular },
  empty: { alignItems: 'center', paddingTop: 103 },
  emptyText: {
    marginTop: Padding.Large,
    textAlign: 'center',
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: 14,
  },
  noResults: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto', paddingTop: 103 },
  confirmation: {
    textAlign: 'center',
    color: Colors.blackBoldText,
    ...face.regular,
    fontSize: 16,
    lineHeight: 30,
  },
});
