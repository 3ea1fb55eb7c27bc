/*
 * Holds the styles of the alert detail screen in one sheet. Fragments that several entries need
 * are plain objects, spread into those entries; in such an entry the order counts, because a later
 * key wins over an earlier one. The band and the card after it are tied together by two constants,
 * which place the card partly over the band.
 */
import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { face, FontSize } from '../../components/text/FontFamily';
import { isIOS } from '../../core/config/AppConfig';

/**
 * The const assertion keeps 'center' and 'uppercase' as literal types; widened to string, they
 * would no longer fit the text styles that they are spread into.
 */
const capitals = { textAlign: 'center', textTransform: 'uppercase' } as const;
/**
 * The title and the subtitle share this, so they stay alike in alignment and color; each sets its
 * own face and size.
 */
const headerText = { textAlign: 'center', color: Colors.headerTextColor } as const;
/**
 * There is no top margin: the place of the first card comes from the band alone, and the bottom
 * margin keeps stacked cards apart.
 */
const card = {
  marginHorizontal: 16,
  marginBottom: 16,
  padding: Padding.Medium,
  borderRadius: 10,
  backgroundColor: Colors.white,
  boxShadow: '0px 2px 4px rgba(0,0,0,0.2)',
} as const;
/**
 * In the layout the band takes up its height less the lift, 50 - 45 = 5, so a card right after it
 * starts 5 below the top edge of the band.
 */
const bandHeight = 50;
/**
 * It has to stay below bandHeight: a lift of 60 would give 50 - 60 = -10, and the card would begin
 * above the band.
 */
const lift = 45; // how far the first card reaches into the band

/** The detail screen of an alert: header, band, cards and their buttons. */
export const alertDetailStyle = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F0F0F0' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Padding.Medium,
    paddingTop: Padding.Tiny,
    paddingBottom: isIOS ? 15 : 5,
  },
  headerTexts: { flex: 1, paddingHorizontal: Padding.XSmall },
  headerTitle: { ...headerText, ...face.bold, fontSize: FontSize.Large },
  headerSubtitle: {
    ...headerText,
    marginTop: 2,
    ...face.regular,
    fontSize: FontSize.Small,
  },
  headerEnd: { width: 24 },
  page: { paddingBottom: Padding.XLarge },
  band: { height: bandHeight, marginBottom: -lift },
  card,
  cardHeading: {
    ...capitals,
    marginBottom: Padding.Regular,
    color: Colors.labelBlackRegular,
    ...face.bold,
    fontSize: FontSize.Regular,
    letterSpacing: 1,
  },
  message: {
    color: Colors.blackBoldText,
    ...face.regular,
    fontSize: FontSize.Medium,
    lineHeight: 24,
  },
  phoneNumber: { color: Colors.primary, ...face.bold, textDecorationLine: 'underline' },
  identifier: { ...face.bold },
  replyButton: { minHeight: 48 },
  replySubmitted: {
    minHeight: 36,
    borderWidth: 1,
    borderColor: Colors.primary,
    backgroundColor: Colors.white,
  },
  replySubmittedText: { color: Colors.primary, textTransform: 'uppercase' },
  replyRequired: { minHeight: 20, marginTop: Padding.XSmall },
  replyRequiredText: {
    textAlign: 'center',
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Small,
  },
  sender: { alignItems: 'center' },
  senderInitials: {
    width: 62,
    height: 62,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 31,
    backgroundColor: Colors.primary,
  },
  senderInitialsText: { color: Colors.white, ...face.light, fontSize: 28 },
  senderName: {
    marginTop: Padding.XSmall,
    textAlign: 'center',
    color: Colors.alertTitleColor,
    ...face.bold,
    fontSize: FontSize.Medium,
  },
  joinButton: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Padding.Small,
    paddingHorizontal: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.primary,
  },
  joinText: {
    flexShrink: 1,
    color: Colors.white,
    ...face.bold,
    fontSize: FontSize.Medium,
    letterSpacing: 1.32,
  },
  conferenceNumbers: {
    ...capitals,
    marginTop: Padding.Regular,
    color: Colors.primary,
    ...face.bold,
    fontSize: FontSize.Small,
  },
  error: {
    ...capitals,
    marginTop: 50,
    paddingHorizontal: Padding.Medium,
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Medium,
  },
});
