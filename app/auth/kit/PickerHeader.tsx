/*
 * Draws a header row with a back button and a title of one line, which is cut off when too long.
 * The button's automation id is the same whatever the title says.
 */
import { StyleSheet, Text, View } from 'react-native';

import { BackButton } from '../../components/buttons/BackButton';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';
import { Height } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';

/** Back arrow and title above a choice. */
export const PickerHeader = ({ title, onBack }: { title: string; onBack: () => void }) => (
  <View style={styles.header}>
    <BackButton automationId="CountryCode" onPress={onBack} />
    <Text
      {...testProperties('HeaderTitleWithSubtitle')}
      numberOfLines={1}
      style={commonLayoutStyle.CountryCodeHeaderTitle}
    >
      {title}
    </Text>
  </View>
);

/**
 * A minimum only, so that the row can grow with larger text.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: Height.HeaderContainer },
});
