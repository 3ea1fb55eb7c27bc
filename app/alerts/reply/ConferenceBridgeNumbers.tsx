/*
 * Lists the numbers of the alert's conferences, each as a card that opens the dialer. The options
 * come from the alert detail in the store, not from navigation parameters, so the detail must be
 * there when the screen opens. From then on the list lives in the screen's own state, and later
 * changes in the store do not reach it.
 */
import { useState } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';

import { BackButton } from '../../components/buttons/BackButton';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { currentStore } from '../../core/store/currentStore';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../detail/alertDetailStyle';
import { RespondType } from '../shared/RespondType';
import type { AlertResponseOption } from '../types';

/**
 * Keeps an option only if it is a conference and has a number: of a conference with a number, one
 * without and an ordinary answer, the first alone remains. With no alert in the store the list is
 * empty.
 */
const readBridges = (): AlertResponseOption[] =>
  (currentStore.getState().alertDetailReducer.alertDetail?.data?.options ?? []).filter(
    ({ optionType, data }) => optionType === RespondType.CallBridge && data,
  );

const dial = ({ data }: AlertResponseOption): void => {
  if (data) GotoDialer(data);
};

/** The numbers of every conference that the alert offers. They are read once: the alert closes behind this screen. */
export const ConferenceBridgeNumbers = ({ navigation }: ScreenProps<'ConferenceBridgeNumbers'>) => {
  // Passes the function itself, not its result, so that the store is not read again at each
  // render.
  const [bridges] = useState(readBridges);
  return (
    <View style={styles.screen}>
      <View style={commonLayoutStyle.flexRowCenterStyle}>
        <BackButton automationId="ConferenceBridgeNumbers" onPress={navigation.goBack} />
        <Text style={commonLayoutStyle.CountryCodeHeaderTitle}>{localeStrings.conferenceBridgeText}</Text>
      </View>
      <ScrollView contentContainerStyle={styles.page}>
        {bridges.map((bridge, index) => (
          <TouchableOpacity
            {...testProperties(`btnBridgeNumber${index}`, true)}
            key={bridge.optionHistoryId}
            role="button"
            style={styles.card}
            onPress={() => dial(bridge)}
          >
            <Text style={styles.message}>{bridge.text}</Text>
            <Text style={styles.phoneNumber}>{bridge.data}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
};
