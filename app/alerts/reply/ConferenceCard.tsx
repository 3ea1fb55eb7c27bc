import { Text, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';
import type { AlertDetailRecord, AlertResponse } from '../types';
import { findBridge } from './findBridge';
import { JoinButton } from './JoinButton';

interface Props {
  alert: AlertDetailRecord;
  /** The answers that the alert held when it was opened. */
  responses?: readonly AlertResponse[] | null;
}

const NumbersLink = () => (
  <Text
    role="link"
    style={styles.conferenceNumbers}
    onPress={() => navigation.navigate(screenNames.ConferenceBridgeNumbers)}
  >
    {localeStrings.conferenceBridgeNumbersText}
  </Text>
);

/** The way into the conference at any later time, for a person who has answered with it. */
export const ConferenceCard = ({ alert, responses }: Props) => {
  const { responseStatus, selectedOption } = useAppSelector((state) => state.alertDetailReducer);
  const hasNumbers = useAppSelector((state) => state.featuresReducer.isInternalConferenceOn);
  const givenNow = responseStatus ? selectedOption.optionHistoryId : undefined;
  const answers = givenNow === undefined ? (responses ?? []) : [{ id: givenNow }];
  const bridge = findBridge(alert.options ?? [], answers);
  if (!bridge) return null;
  return (
    <View {...testProperties('conConferenceCard', true)} style={styles.card}>
      <Text {...testProperties('txtConferenceCardHeading')} style={styles.cardHeading}>
        {localeStrings.conferenceBridgeText}
      </Text>
      <JoinButton name="ConferenceCard" onPress={() => bridge.data && GotoDialer(bridge.data)} />
      {hasNumbers && <NumbersLink />}
    </View>
  );
};
