import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackButton } from '../buttons/BackButton';
import { CloseButton } from '../buttons/HeaderButton';
import { Height } from '../styles/sizes';
import { Text } from '../text/Text';

interface Props {
  title: string;
  titleId?: string;
  /** The middle of the back button's automation ids. */
  automationId?: string;
  onBack?: () => void;
  /** In place of `onBack`: a cross stands where the arrow would. */
  onClose?: () => void;
  /** One `HeaderButton`. */
  endItem?: ReactNode;
}

/** Back arrow and title above a plain page. */
export const PageHeader = ({ title, automationId, titleId, onBack, onClose, endItem }: Props) => (
  <View style={styles.row}>
    {onClose ? (
      <CloseButton onPress={onClose} />
    ) : (
      <BackButton automationId={automationId} onPress={onBack} />
    )}
    <Text kind="heading" id={titleId} numberOfLines={2} style={styles.title}>
      {title}
    </Text>
    <View style={styles.end}>{endItem}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: Height.HeaderContainer },
  title: { flex: 1, textAlign: 'center' },
  /** As wide as the back button, so that the title stands in the middle. */
  end: { width: 56 },
});
