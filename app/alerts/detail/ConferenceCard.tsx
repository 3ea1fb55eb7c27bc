import { StyleSheet } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { letterSpacing } from '../../components/text/FontFamily';
import { Text } from '../../components/text/Text';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppSelector } from '../../core/store/useAppSelector';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { type AlertDetailRecord, type AlertResponse, type AlertResponseOption, RespondType } from '../types';
import { AlertCard } from './AlertCard';

/** The conference that the given answers joined. The last answer that belongs to the alert decides. */
const findBridge = (
  options: readonly AlertResponseOption[],
  answers: readonly Pick<AlertResponse, 'id'>[],
): AlertResponseOption | undefined => {
  const chosen = answers
    .map(({ id }) => options.find(({ optionHistoryId }) => optionHistoryId === id))
    .findLast(Boolean);
  return chosen?.optionType === RespondType.CallBridge ? chosen : undefined;
};

interface JoinButtonProps {
  /** The beginning of the button's automation names. */
  name: string;
  onPress: () => void;
}

/** Dials into a conference. */
export const JoinButton = ({ name, onPress }: JoinButtonProps) => (
  <Button
    automationId={`${name}Join`}
    text={localeStrings.conferenceButtonText}
    svgIcon={<SVGImageAssets.PhoneCallIcon {...testProperties(`img${name}Phone`)} width={24} height={24} />}
    buttonStyle={styles.join}
    textStyle={styles.joinText}
    handlePress={onPress}
  />
);

interface Props {
  alert: AlertDetailRecord;
  /** The answers that the alert held when it was opened. */
  responses?: readonly AlertResponse[] | null;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

const NumbersLink = () => (
  <Text
    kind="link"
    isInCapitals
    style={styles.numbers}
    onPress={() => navigation.navigate(screenNames.ConferenceBridgeNumbers)}
  >
    {localeStrings.conferenceBridgeNumbersText}
  </Text>
);

/** The way into the conference at any later time, for a person who has answered with it. */
export const ConferenceCard = ({ alert, responses, isPlain }: Props) => {
  const { responseStatus, selectedOption } = useAppSelector((state) => state.alertDetailReducer);
  const hasNumbers = useAppSelector((state) => state.featuresReducer.isInternalConferenceOn);
  const givenNow = responseStatus ? selectedOption.optionHistoryId : undefined;
  const answers = givenNow === undefined ? (responses ?? []) : [{ id: givenNow }];
  const bridge = findBridge(alert.options ?? [], answers);
  if (!bridge) return null;
  return (
    <AlertCard name="Conference" heading={localeStrings.conferenceBridgeText} isPlain={isPlain}>
      <JoinButton name="ConferenceCard" onPress={() => bridge.data && GotoDialer(bridge.data)} />
      {hasNumbers && <NumbersLink />}
    </AlertCard>
  );
};

const styles = StyleSheet.create({
  join: { minHeight: 50, flexDirection: 'row', gap: Padding.Small, marginTop: 0 },
  joinText: { letterSpacing: letterSpacing(1.32) },
  numbers: { marginTop: Padding.Regular, textAlign: 'center' },
});
