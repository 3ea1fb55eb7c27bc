import { Text, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';

interface Props {
  isSubmitted: boolean;
}

export const RequireReplyText = ({ isSubmitted }: Props) => (
  <View style={styles.replyRequired}>
    {!isSubmitted && (
      <Text {...testProperties('txtReplyRequired')} style={styles.replyRequiredText}>
        {localeStrings.replyButtonSubText}
      </Text>
    )}
  </View>
);
