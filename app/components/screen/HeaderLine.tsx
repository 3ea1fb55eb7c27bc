import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { LinearGradient } from '../../platform/views/LinearGradient';
import { BackButton } from '../buttons/BackButton';
import { Padding } from '../styles/sizes';
import { Text } from '../text/Text';
import { HeaderRow } from './HeaderRow';

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  navigation?: Pick<ScreenNavigation, 'goBack'>;
  isShowBntBack?: boolean;
  leftItem?: ReactNode;
  rightItem?: ReactNode;
  /** Drawn under the row, on the same ground. */
  children?: ReactNode;
}

/** The title bar on the blue gradient. */
export const HeaderLine = memo(function HeaderLine(props: Props) {
  const { title = '', navigation, isShowBntBack = true, leftItem, rightItem, children } = props;
  return (
    <LinearGradient colors={gradient} style={styles.ground}>
      <HeaderRow
        sides={leftItem || rightItem ? 'words' : 'icons'}
        start={
          <>
            {leftItem}
            {isShowBntBack && (
              <BackButton lightArrow automationId="btnBack" onPress={() => navigation?.goBack()} />
            )}
          </>
        }
        end={<View style={styles.end}>{rightItem}</View>}
      >
        <Text
          kind="heading"
          id="txtEventFeedText"
          color="white"
          // A single word would run over the words beside it.
          numberOfLines={title.includes(' ') ? undefined : 1}
          style={[styles.title, props.titleStyle]}
        >
          {title}
        </Text>
      </HeaderRow>
      {children}
    </LinearGradient>
  );
});

const gradient = ['#213D60', '#3777BC'] as const;

const styles = StyleSheet.create({
  ground: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10, overflow: 'hidden' },
  title: { textAlign: 'center' },
  /** Words keep the same distance from the edge as an arrow. */
  end: { paddingEnd: Padding.Medium },
});
