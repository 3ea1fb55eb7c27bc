import { Text, View } from 'react-native';

import { BackButton } from '../../components/common/BackButton';
import { testProperties } from '../../components/styles/testProperties';
import { formatTimestamp, type ServiceTime } from '../../core/utils/shownTimes';
import { LinearGradient } from '../../platform/LinearGradient';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';

const colors = ['#213D60', '#2B588B'] as const;

interface Props {
  title?: string;
  sentOn?: ServiceTime;
  onBack: () => void;
}

export const AlertDetailHeader = ({ title, sentOn, onBack }: Props) => (
  <LinearGradient colors={colors} style={styles.header}>
    <BackButton lightArrow automationId="AlertDetail" onPress={onBack} />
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
