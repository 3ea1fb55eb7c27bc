import { StyleSheet } from 'react-native';

import { Colors } from '../styles/Colors';
import { FontSize } from '../styles/FontSize';
import { Padding } from '../styles/Padding';
import { RTLFontFamily } from '../styles/RTLFontFamily';
import { Size } from '../styles/Size';

const text = { color: Colors.white, fontFamily: RTLFontFamily.Bold, textAlign: 'center' } as const;
/** The title gives way to a long word beside it. */
const side = { minWidth: 100, maxWidth: '40%' } as const;

export const headerStyle = {
  ...StyleSheet.create({
    linearGradient: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
    headerPadding: { paddingTop: 25, marginBottom: Size.Tiny },
    textContainer: { flexDirection: 'row', alignItems: 'center', minHeight: 30 },
    leftIconContainer: { ...side, flexDirection: 'row', alignItems: 'center' },
    titleContainer: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
    titleText: { ...text, fontSize: FontSize.Large, paddingBottom: 8 },
    rightIconContainer: {
      ...side,
      alignItems: 'flex-end',
      justifyContent: 'center',
      paddingEnd: Padding.Medium,
    },
    rightText: { ...text, height: 15, fontSize: FontSize.Small, lineHeight: 13, letterSpacing: 1 },
  }),
  linearGradientColor: ['#213D60', '#3777BC'],
} as const;
