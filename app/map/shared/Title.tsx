import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { EventImageIcon } from './EventImageIcon';

interface Props {
  title?: string;
  /** With a severity the event's icon stands before the title. */
  severity?: string;
  phenomena?: string;
  isRIEvent?: boolean;
  /** Stands before the title of what is no event. */
  icon?: ReactNode;
  /** The name of a place: smaller than what happens there, and on one line. */
  isPlace?: boolean;
  /** The middle of the automation ids. */
  automationId: string;
}

/** The name of a card in short; a press shows the whole of it. */
export const Title = ({ title = '', severity, icon, isPlace, automationId, ...event }: Props) => {
  const [isExpanded, setIsExpanded] = useState(false);
  const shownLines = isPlace ? 1 : 2;
  return (
    <Pressable
      {...testProperties(`btn${automationId}Title`, true)}
      role="button"
      aria-expanded={isExpanded}
      style={styles.row}
      onPress={() => setIsExpanded(!isExpanded)}
    >
      {icon}
      {!!severity && <EventImageIcon {...event} severity={severity} />}
      <Text
        kind={isPlace ? 'heading' : 'title'}
        id={`txt${automationId}Title`}
        numberOfLines={isExpanded ? undefined : shownLines}
        style={styles.text}
      >
        {title}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minWidth: 0 },
  /** Else a long word would reach beyond the card. */
  text: { flex: 1, minWidth: 0 },
});
