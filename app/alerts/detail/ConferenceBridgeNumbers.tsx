/*
 * Lists the conference options of the open alert as cards, with the text and the number of each,
 * and a press on a card passes its number to the dialer. The options come from a plain look into
 * the store, not from a subscription, so later changes to the alert don't reach the list.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BackButton } from '../../components/buttons/BackButton';
import { Touchable } from '../../components/buttons/Touchable';
import { spaceBelowPage } from '../../components/styles/sizes';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { currentStore } from '../../core/store/currentStore';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { type AlertResponseOption, RespondType } from '../types';
import { AlertCard } from './AlertCard';

/**
 * Without a loaded alert or without options the list is empty, and the screen shows just its
 * header. Options of another type, or with missing or empty data, are left out, so each card has
 * something to dial.
 */
const readBridges = (): AlertResponseOption[] =>
  (currentStore.getState().alertDetailReducer.alertDetail?.data?.options ?? []).filter(
    ({ optionType, data }) => optionType === RespondType.CallBridge && data,
  );

const dial = ({ data }: AlertResponseOption): void => {
  // The filter has already dropped options without data, but their type still allows none, so this
  // check narrows it for the dialer.
  if (data) GotoDialer(data);
};

/** The numbers of every conference that the alert offers. They are read once: the alert closes behind this screen. */
export const ConferenceBridgeNumbers = ({ navigation }: ScreenProps<'ConferenceBridgeNumbers'>) => {
  // The function itself is passed, not its result, so React calls it for the initial state alone;
  // with a call here the store would be read again at each render.
  const [bridges] = useState(readBridges);
  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        <BackButton automationId="ConferenceBridgeNumbers" onPress={navigation.goBack} />
        <Text kind="heading">{localeStrings.conferenceBridgeText}</Text>
      </View>
      <ScrollView contentContainerStyle={styles.numbers}>
        {bridges.map((bridge, index) => (
          <Touchable
            {...testProperties(`btnBridgeNumber${index}`, true)}
            key={bridge.optionHistoryId}
            role="button"
            onPress={() => dial(bridge)}
          >
            <AlertCard name={`BridgeNumber${index}`}>
              <Text>{bridge.text}</Text>
              <Text kind="strong" color="primary">
                {isolate(bridge.data ?? '')}
              </Text>
            </AlertCard>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F0F0F0' },
  header: { flexDirection: 'row', alignItems: 'center' },
  numbers: { paddingBottom: spaceBelowPage },
});
