import { StyleSheet } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontSize } from '../../components/styles/FontSize';
import { RTLFontFamily } from '../../components/styles/RTLFontFamily';

export const dashboardStyles = {
  ...StyleSheet.create({
    wrapper: { flex: 1, backgroundColor: Colors.dashboardBackground },
    /** The last card ends above the raised button of the tab bar. */
    mainContentWrapper: { flexGrow: 1, paddingBottom: 100 },
    page: { flexGrow: 1 },
    brand: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    ground: {
      position: 'absolute',
      top: 0,
      start: 0,
      end: 0,
      height: 126,
      borderBottomLeftRadius: 24,
      borderBottomRightRadius: 24,
    },
    greeting: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20, paddingTop: 28 },
    mark: { width: 32, height: 32, marginEnd: 12 },
    welcome: { color: Colors.white, fontFamily: RTLFontFamily.Bold, fontSize: FontSize.XXLarge },
  }),
  groundColors: ['#213D60', '#3777BC'],
} as const;
