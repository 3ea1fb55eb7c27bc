import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { Height } from '../styles/sizes';
import { face, FontSize } from '../text/FontFamily';

const button = { minHeight: 40, margin: 16 } as const;

/** The lists in which a person chooses an account. */
export const selectAccountStyle = StyleSheet.create({
  container: { flex: 1, backgroundColor: Colors.white },
  headerText: {
    color: Colors.darkBlack,
    ...face.bold,
    fontSize: FontSize.XLarge,
    textAlign: 'center',
  },
  headerDescription: {
    width: 300,
    alignSelf: 'center',
    marginTop: 9,
    color: Colors.darkBlack,
    ...face.regular,
    fontSize: FontSize.Medium,
    textAlign: 'center',
  },
  listContainer: {
    margin: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.dividerGray,
    backgroundColor: Colors.backgroundGray,
  },
  itemContainer: { flexDirection: 'row', minHeight: Height.ListItemLarge },
  radioButtonStyle: { alignSelf: 'center', margin: 16 },
  itemInnerViewStyle: { flexShrink: 1, alignItems: 'flex-start', justifyContent: 'center' },
  itemNameStyle: {
    minHeight: 24,
    marginTop: 12,
    marginEnd: 16,
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Regular,
  },
  itemRoleStyle: {
    minHeight: 16,
    marginEnd: 16,
    marginBottom: 12,
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Small,
  },
  listSeperatorStyle: { height: 1, marginStart: 16, backgroundColor: Colors.dividerGray },
  listFooterStyle: { height: Height.ListFooterLarge, borderTopWidth: 1, borderTopColor: Colors.dividerGray },
  button,
  disabledButton: { ...button, opacity: 0.4 },
});
