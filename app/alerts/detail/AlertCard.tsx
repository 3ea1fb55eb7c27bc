import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';

interface Props {
  /** The middle of its automation ids. */
  name: string;
  heading?: string;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
  children: ReactNode;
}

/** A part of an alert: its message, its files, its conference, its sender. */
export const AlertCard = ({ name, heading, isPlain = false, children }: Props) => (
  <View {...testProperties(`con${name}Card`, true)} style={!isPlain && styles.card}>
    {heading && (
      <Text kind="heading" id={`txt${name}CardHeading`} isInCapitals style={styles.heading}>
        {heading}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 16,
    padding: Padding.Medium,
    borderRadius: 10,
    backgroundColor: Colors.white,
    boxShadow: '0px 2px 4px rgba(0,0,0,0.2)',
  },
  heading: { marginBottom: Padding.Regular, textAlign: 'center' },
});
