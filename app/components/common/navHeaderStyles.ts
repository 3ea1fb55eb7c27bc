import { StyleSheet } from 'react-native';

import { applicationInfo } from '../../platform/applicationInfo';
import { Colors } from '../styles/Colors';
import { Height } from '../styles/Height';
import { Margin } from '../styles/Margin';
import { Size } from '../styles/Size';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const iconBox = { ...centred, width: Size.XXLarge, height: Size.XXLarge } as const;
const rightIconBox = { ...iconBox, marginEnd: Margin.Small } as const;
const androidTitle = applicationInfo.os === 'android' ? { marginStart: -40 } : {};

export const navHeaderStyles = {
  ...StyleSheet.create({
    parentContainer: { ...centred, minHeight: Height.HeaderContainer, flexDirection: 'row' },
    titleView: { ...centred, flex: 1, ...androidTitle },
    leftIcon: { ...centred, paddingVertical: 0, paddingEnd: 0 },
    leftIconIconContainer: { ...iconBox, marginStart: Margin.Small },
    rightIcon: centred,
    rightIconIconContainer: rightIconBox,
    tripContainer: rightIconBox,
  }),
  /** The colour of the back arrow on a dark header. */
  leftIconColor: Colors.white,
  /** How far a touch reaches beyond a header's icon. */
  hitSlop: { top: 20, bottom: 20, left: 20, right: 20 },
} as const;
