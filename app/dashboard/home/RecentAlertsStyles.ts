import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { face, FontSize } from '../../components/text/FontFamily';

const bar = { flex: 1, alignItems: 'center', justifyContent: 'center' } as const;
const barText = {
  color: Colors.white,
  ...face.bold,
  textAlign: 'center',
} as const;

export const RecentAlertsStyles = StyleSheet.create({
  recentAlertsContainer: { height: 403 },
  recentAlertSection: {
    flex: 1,
    marginTop: 16,
    marginHorizontal: 16,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 5px 8px rgba(0,0,0,0.4)',
  },
  recentAlertHeader: {
    ...bar,
    flexDirection: 'row',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: Colors.modalHeaderBackground,
  },
  recentAlertHeaderIcon: { width: 20, height: 20, marginEnd: 8 },
  recentAlertHeaderTitle: { ...barText, fontSize: FontSize.Medium },
  recentAlertFooter: {
    ...bar,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: Colors.primary,
  },
  recentAlertFooterText: { ...barText, fontSize: FontSize.Regular },
  recentAlertList: { flex: 8 },
  alertListSection: { flex: 1 },
  alertItemContainer: { height: 60, flexDirection: 'row' },
  alertItemDetail: { flex: 8, alignItems: 'flex-start', marginHorizontal: 16, marginVertical: 10 },
  alertItemTitle: {
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Regular,
    lineHeight: 22,
  },
  alertItemDate: {
    color: Colors.labelBlackRegular,
    ...face.regular,
    fontSize: FontSize.Regular,
    lineHeight: 20,
  },
  alertItemRightArrow: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  emptyContainer: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  emptyContainerText: {
    color: Colors.blackBoldText,
    ...face.bold,
    fontSize: FontSize.Small,
    textAlign: 'center',
  },
  loadingAlertContainer: { width: '100%', height: 85, borderRadius: 10, backgroundColor: Colors.white },
});
