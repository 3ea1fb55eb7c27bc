import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackButton } from '../buttons/BackButton';
import { CloseButton } from '../buttons/HeaderButton';
import { testProperties } from '../styles/testProperties';
import { Text } from '../text/Text';
import { HeaderRow } from './HeaderRow';

interface Props {
  title: string;
  titleId?: string;
  /** The middle of the back button's automation ids. */
  automationId?: string;
  /** The id of what holds the back button. */
  backId?: string;
  onBack?: () => void;
  /** In place of `onBack`: a cross stands where the arrow would. */
  onClose?: () => void;
  /** One `HeaderButton`. */
  endItem?: ReactNode;
}

/** Back arrow and title above a plain page. */
export const PageHeader = ({ title, automationId, backId, titleId, onBack, onClose, endItem }: Props) => (
  <HeaderRow
    start={
      onClose ? (
        <CloseButton onPress={onClose} />
      ) : (
        <View {...(backId && testProperties(backId, true))}>
          <BackButton automationId={automationId} onPress={onBack} />
        </View>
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
