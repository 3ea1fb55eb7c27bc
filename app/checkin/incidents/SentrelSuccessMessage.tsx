import { useEffect, useState } from 'react';
import { Animated, ScrollView, StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { ScreenDimension } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { navigation } from '../../core/navigation/navigation';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import { formatLongDateAndTime } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { mapManager } from '../../map/shared/mapManager';
import { animation } from '../../platform/views/animation';
import { LinearGradient } from '../../platform/views/LinearGradient';

const slideMs = 300;

const useSlideUp = (): Animated.Value => {
  const [offset] = useState(() => new Animated.Value(ScreenDimension.ScreenHeight));
  useEffect(() => Animated.timing(offset, { toValue: 0, duration: slideMs, ...animation }).start(), [offset]);
  return offset;
};

/** The service has taken the report. The confirmation shows it in its own place. */
export const SentrelSuccessMessage = ({ sentrelTitle, sentrelDate }: ParamsOf<'SentrelSuccessMessage'>) => {
  // The next report begins with a place of its own.
  useEffect(() => mapManager.reset(), []);
  return (
    <Animated.View
      {...testProperties('conSentrelSuccessMessage', true)}
      style={[styles.page, { transform: [{ translateY: useSlideUp() }] }]}
    >
      <LinearGradient colors={gradient} style={styles.ground}>
        <ScrollView contentContainerStyle={styles.content}>
          <SVGImageAssets.SentrelSuccessImage {...testProperties('imgSentrelSuccess')} />
          <Text kind="title" id="txtSentrelSuccessMessageTitle" color="white" style={styles.message}>
            {localeStrings.sentrelSuccessMessage}
          </Text>
          <Text kind="strong" id="txtSentrelTitle" color="white" numberOfLines={2} style={styles.centred}>
            {sentrelTitle}
          </Text>
          <Text id="txtSentrelDate" color="white" style={styles.centred}>
            {sentrelDate && formatLongDateAndTime(sentrelDate)}
          </Text>
        </ScrollView>
        <Button
          automationId="CreateNewIncident"
          look="plain"
          text={localeStrings.sentrelCreateNewIncidentText}
          handlePress={() => navigation.navigate('Sentrel')}
        />
        <Button
          automationId="DONE"
          look="plain"
          text={localeStrings.doneButtonText}
          handlePress={() => navigation.navigate('Dashboard')}
        />
      </LinearGradient>
    </Animated.View>
  );
};

const gradient = ['#3777BC', '#213D60'] as const;

const styles = StyleSheet.create({
  page: { flex: 1 },
  ground: { flex: 1, paddingHorizontal: 24, paddingBottom: 24 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 24 },
  message: { marginTop: 20, marginBottom: 12, textAlign: 'center' },
  centred: { textAlign: 'center' },
});
