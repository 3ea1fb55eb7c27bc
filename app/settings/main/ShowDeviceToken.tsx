import { useState } from 'react';
import { Button, Text, View } from 'react-native';

import { authorizationManager } from '../../core/network/authorizationManager';
import { log } from '../../core/utils/log';
import { clipboard } from '../../platform/clipboard';
import { settingsStyles } from '../kit/settingsStyles';

const styles = settingsStyles.sectionItemStyle;

/** For developers, who send test messages to this phone. */
export const ShowDeviceToken = () => {
  const [deviceToken] = useState(() => authorizationManager.deviceToken ?? '');
  const copy = () => void clipboard.setText(deviceToken).catch(() => log('SETTINGS', 'nothing copied'));
  return (
    <View style={styles.row}>
      <View style={styles.deviceToken}>
        <Text style={styles.title}>Device Token</Text>
        <Text style={styles.subtitle}>{deviceToken}</Text>
      </View>
      <Button title="COPY" onPress={copy} />
    </View>
  );
};
