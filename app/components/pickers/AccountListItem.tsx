/*
 * Draws one account as a radio row with two lines of text, and leaves the choice and its state to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../text/Text';
import { ChoiceRow } from './ChoiceRow';

interface Profile {
  firstName?: string | null;
  lastName?: string | null;
  organization?: string | null;
  environment?: string | null;
}

interface Props {
  item: { profile: Profile };
  index: number;
  isChosen: boolean;
  onSelect: () => void;
}

/**
 * An environment that is empty or the text "undefined" is left out with its brackets: "Acme" and
 * "test" give "Acme (test)", "Acme" alone stays "Acme".
 */
const divisionOf = ({ organization, environment }: Profile): string => {
  const isKnown = !!environment && environment !== 'undefined';
  return isKnown ? `${organization ?? ''} (${environment})` : (organization ?? '');
};

/** One of a person's accounts: their name in it, and its organisation. */
export const AccountListItem = ({ item: { profile }, index, isChosen, onSelect }: Props) => (
  <ChoiceRow id={`btnAccount${index}`} isChosen={isChosen} style={styles.row} onPress={onSelect}>
    <View style={styles.texts}>
      <Text kind="label" id={`txtName${index}`}>
        {[profile.firstName, profile.lastName].filter(Boolean).join(' ')}
      </Text>
      <Text kind="caption" id={`txtDivision${index}`}>
        {divisionOf(profile)}
      </Text>
    </View>
  </ChoiceRow>
);

/**
 * The height replaces the smaller or equal minimum of `ChoiceRow`, whose own style comes first;
 * shrinking lets a long name wrap beside the mark.
 */
const styles = StyleSheet.create({ row: { minHeight: 64 }, texts: { flexShrink: 1, gap: 4 } });
