import { StyleSheet, Text, View } from 'react-native';

import { BackButton } from '../../components/common/BackButton';
import { testProperties } from '../../components/styles/testProperties';
import { formatTimestamp, type ServiceTime } from '../../core/utils/shownTimes';
import { LinearGradient } from '../../platform/LinearGradient';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';

const colors = ['#213D60', '#2B588B'] as const;
const own = StyleSheet.create({
  /** The page begins a little under the header, or the ground shows between the two. */
  header: { marginBottom: -1 },
  /** As wide as the free end, which keeps the title in the middle. */
  back: { padding: 0 },
});

interface Props {
  title?: string;
  sentOn?: ServiceTime;
  onBack: () => void;
}

export const AlertDetailHeader = ({ title, sentOn, onBack }: Props) => (
  <LinearGradient colors={colors} style={[styles.header, own.header]}>
    <BackButton lightArrow automationId="AlertDetail" style={own.back} onPress={onBack} />
    <View style={styles.headerTexts}>
      <Text {...testProperties('HeaderTitleWithSubtitle')} numberOfLines={1} style={styles.headerTitle}>
        {title}
      </Text>
      <Text {...testProperties('HeaderSubtitle')} numberOfLines={1} style={styles.headerSubtitle}>
        {sentOn && formatTimestamp(sentOn)}
      </Text>
    </View>
    <View style={styles.headerEnd} />
  </LinearGradient>
);
