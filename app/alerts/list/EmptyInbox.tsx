import { Text, View } from 'react-native';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { alertListStyle as styles } from '../styles/alertListStyle';

export const EmptyInbox = () => (
  <View style={styles.empty}>
    <SVGImageAssets.EmptyAlertIcon {...testProperties('imgEmptyInbox')} />
    <Text {...testProperties('txtEmptyInbox')} style={styles.emptyText}>
      {localeStrings.emptyInboxText}
    </Text>
  </View>
);
