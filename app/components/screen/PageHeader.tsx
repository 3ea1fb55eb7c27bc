import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BackButton } from '../buttons/BackButton';
import { CloseButton } from '../buttons/HeaderButton';
import { Text } from '../text/Text';
import { HeaderRow } from './HeaderRow';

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
  <HeaderRow
    start={
      onClose ? (
        <CloseButton onPress={onClose} />
      ) : (
        <BackButton automationId={automationId} onPress={onBack} />
      )
    }
    end={endItem}
  >
    <Text kind="heading" id={titleId} numberOfLines={2} style={styles.title}>
      {title}
    </Text>
  </HeaderRow>
);

const styles = StyleSheet.create({ title: { textAlign: 'center' } });
