import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { face, FontSize } from '../../components/text/FontFamily';

const bold = { color: Colors.blackBoldText, ...face.bold } as const;
const regular = { color: Colors.labelBlackRegular, ...face.regular } as const;
const card = {
  marginHorizontal: Margin.Medium,
  borderRadius: 10,
  backgroundColor: Colors.white,
  boxShadow: '0px 2px 6px rgba(0,0,0,0.2)',
} as const;
const picture = { width: 108, height: 81 };

/** The looks that the settings screens share. */
export const settingsStyles = {
  userDetailsStyles: StyleSheet.create({
    card: {
      ...card,
      minHeight: 112,
      justifyContent: 'center',
      marginTop: Margin.Medium,
      paddingVertical: Padding.Medium,
      paddingStart: Padding.Large,
      paddingEnd: picture.width + Padding.XLarge,
    },
    title: { ...bold, marginBottom: Margin.Tiny, fontSize: FontSize.XXLarge },
    nameRow: { flexDirection: 'row', alignItems: 'center' },
    name: { ...regular, flexShrink: 1, fontSize: FontSize.Large },
    editButton: { marginStart: Margin.Small },
  }),
  sectionHeaderStyle: StyleSheet.create({
    band: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: Padding.Medium,
      borderTopStartRadius: 10,
      borderTopEndRadius: 10,
      backgroundColor: Colors.modalHeaderBackground,
    },
    side: { flexShrink: 1, flexBasis: 0, flexGrow: 1 },
    action: { color: Colors.white, ...face.bold, fontSize: FontSize.Small },
    end: { alignItems: 'flex-end' },
    title: {
      flexShrink: 1,
      paddingVertical: Padding.XSmall,
      color: Colors.white,
      ...face.bold,
      fontSize: FontSize.Medium,
      textAlign: 'center',
      textTransform: 'uppercase',
    },
  }),
  sectionItemStyle: StyleSheet.create({
    page: { flex: 1, backgroundColor: Colors.dashboardBackground },
    /** The last button ends above the raised button of the tab bar. */
    footer: { height: 100 },
    image: { position: 'absolute', top: 32, end: Margin.XXLarge, pointerEvents: 'none', ...picture },
    card: { ...card, marginTop: Margin.Large },
    row: {
      minHeight: 60,
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: Padding.Small,
      paddingHorizontal: Padding.Medium,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: Colors.dividerGray,
    },
    texts: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
    sharedTexts: { maxWidth: '50%' },
    title: { ...bold, fontSize: FontSize.Regular, lineHeight: 20 },
    subtitle: { ...regular, fontSize: FontSize.Small, lineHeight: 17 },
    valueBox: { alignItems: 'flex-end', marginStart: Margin.Small },
    sharedValueBox: { flex: 1 },
    value: { ...bold, color: Colors.primary, fontSize: FontSize.Regular },
    plainValue: regular,
    icon: { width: 16, height: 16, marginStart: Margin.Tiny },
    deviceToken: { flexGrow: 1, flexShrink: 1, maxWidth: '65%' },
    switchBox: { marginStart: Margin.Medium },
    units: { gap: Margin.Small },
    submitButton: { backgroundColor: Colors.buttonTextColor },
    signOutButton: { marginTop: Margin.XLarge, marginHorizontal: Margin.Medium },
  }),
} as const;
