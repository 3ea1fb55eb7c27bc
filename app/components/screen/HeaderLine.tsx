import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { LinearGradient } from '../../platform/views/LinearGradient';
import { BackButton, navHeaderStyles } from '../buttons/BackButton';
import { Padding, Size } from '../styles/sizes';
import { Text } from '../text/Text';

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
    <LinearGradient colors={gradient} style={styles.ground}>
      <View style={styles.room}>
        <View style={styles.row}>
          <View style={styles.start}>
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
          <View style={styles.middle}>
            <Text kind="heading" id="txtEventFeedText" color="white" style={styles.title}>
              {title}
            </Text>
          </View>
          <View style={styles.end}>{rightItem}</View>
        </View>
      </View>
      {children}
    </LinearGradient>
  );
});

const gradient = ['#213D60', '#3777BC'] as const;
/** The title gives way to a long word beside it. */
const side = { minWidth: 100, maxWidth: '40%' } as const;

const styles = StyleSheet.create({
  ground: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
  room: { paddingTop: 25, marginBottom: Size.Tiny },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 30 },
  start: { ...side, flexDirection: 'row', alignItems: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  title: { paddingBottom: 8, textAlign: 'center' },
  end: { ...side, alignItems: 'flex-end', justifyContent: 'center', paddingEnd: Padding.Medium },
});
