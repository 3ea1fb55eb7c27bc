import { memo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { LinearGradient } from '../../platform/LinearGradient';
import { BackButton, navHeaderStyles } from '../buttons/BackButton';
import { Colors } from '../styles/Colors';
import { Padding, Size } from '../styles/sizes';
import { testProperties } from '../styles/testProperties';
import { face, FontSize } from '../text/FontFamily';

interface Props {
  title?: string;
  navigation?: Pick<ScreenNavigation, 'goBack'>;
  isShowBntBack?: boolean;
  /** Takes the place of going back, for a screen that was opened from the map. */
  onPressBack?: () => void;
  leftItem?: ReactNode;
  rightItem?: ReactNode;
  /** Drawn under the row, on the same ground. */
  children?: ReactNode;
}

/** The title bar on the blue gradient. */
export const HeaderLine = memo(function HeaderLine(props: Props) {
  const { title = '', navigation, isShowBntBack = true, leftItem, rightItem, children } = props;
  const { onPressBack = () => navigation?.goBack() } = props;
  return (
    <LinearGradient colors={headerStyle.linearGradientColor} style={headerStyle.linearGradient}>
      <View style={headerStyle.headerPadding}>
        <View style={headerStyle.textContainer}>
          <View style={headerStyle.leftIconContainer}>
            {leftItem}
            {isShowBntBack && (
              <BackButton
                lightArrow
                automationId="btnBack"
                style={navHeaderStyles.leftIcon}
                onPress={onPressBack}
              />
            )}
          </View>
          <View style={headerStyle.titleContainer}>
            <Text {...testProperties('txtEventFeedText')} style={headerStyle.titleText}>
              {title}
            </Text>
          </View>
          <View style={headerStyle.rightIconContainer}>{rightItem}</View>
        </View>
      </View>
      {children}
    </LinearGradient>
  );
});

const text = { color: Colors.white, ...face.bold, textAlign: 'center' } as const;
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
