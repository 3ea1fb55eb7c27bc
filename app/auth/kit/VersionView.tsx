import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { applicationInfo } from '../../platform/applicationInfo';
import { deviceLocale } from '../../platform/deviceLocale';

const { version } = applicationInfo;

export const VersionView = memo(function VersionView() {
  return (
    <Text {...testProperties('txtVersionNumber')} style={styles.text}>
      {deviceLocale.isRTL ? `${version} Version` : `Version ${version}`}
    </Text>
  );
});

const styles = StyleSheet.create({
  text: {
    width: '100%',
    textAlign: 'center',
    color: Colors.blackHeaderLabel,
    ...face.regular,
    fontSize: FontSize.Small,
  },
});
