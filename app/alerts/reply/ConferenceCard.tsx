/*
 * Offers the call into an alert's conference in two places: a card for someone whose answer joined
 * it, and a modal right after such an answer. The card works out the conference from the alert's
 * options and the given answers, while the modal relies on the option that the store holds as
 * selected. Both share JoinButton and end in GotoDialer.
 */
import { Text, TouchableOpacity, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { BottomModal } from '../../components/sheets/BottomModal';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../detail/alertDetailStyle';
import { RespondType } from '../shared/RespondType';
import type { AlertDetailRecord, AlertResponse, AlertResponseOption } from '../types';
import { closeDialogs } from './leaveReply';
import { responseModalStyle as dialogStyles } from './responseModalStyle';

/** The conference that the given answers joined. The last answer that belongs to the alert decides. */
const findBridge = (
  options: readonly AlertResponseOption[],
  answers: readonly Pick<AlertResponse, 'id'>[],
): AlertResponseOption | undefined => {
  // Answers whose id matches no option become undefined and are passed over. With options a and b
  // and the answers a, x, b, the lookup gives a, undefined, b, and b is chosen.
  const chosen = answers
    .map(({ id }) => options.find(({ optionHistoryId }) => optionHistoryId === id))
    .findLast(Boolean);
  // Looks at the last match only: if b is an ordinary answer, the result is undefined even when a
  // joins a conference.
  return chosen?.optionType === RespondType.CallBridge ? chosen : undefined;
};

/**
 * The name keeps the automation names of the two buttons apart: ConferenceCard gives
 * btnConferenceCardJoin, imgConferenceCardPhone and txtConferenceCardJoin.
 */
interface JoinButtonProps {
  /** The beginning of the button's automation names. */
  name: string;
  onPress: () => void;
}

/** Dials into a conference. */
const JoinButton = ({ name, onPress }: JoinButtonProps) => (
  <TouchableOpacity
    {...testProperties(`btn${name}Join`, true)}
    role="button"
    style={styles.joinButton}
    onPress={onPress}
  >
    <SVGImageAssets.PhoneCallIcon {...testProperties(`img${name}Phone`)} width={24} height={24} />
    <Text
      {...testProperties(`txt${name}Join`)}
      numberOfLines={4}
      adjustsFontSizeToFit
      minimumFontScale={0.5}
      style={styles.joinText}
    >
      {localeStrings.conferenceButtonText}
    </Text>
  </TouchableOpacity>
);

interface Props {
  alert: AlertDetailRecord;
  /** The answers that the alert held when it was opened. */
  responses?: readonly AlertResponse[] | null;
}

/**
 * Passes no parameters, as the screen it opens reads the conferences from the store itself.
 */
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
  // Set once the store has a response status, so that an answer given while the alert is open
  // counts without loading the alert again.
  const givenNow = responseStatus ? selectedOption.optionHistoryId : undefined;
  // An answer given now replaces the earlier ones altogether. A change from the conference to an
  // ordinary answer therefore removes the card, although responses still holds the old choice.
  const answers = givenNow === undefined ? (responses ?? []) : [{ id: givenNow }];
  const bridge = findBridge(alert.options ?? [], answers);
  // Must stay below the selectors: hooks have to run in the same order at each render, also when
  // there is no card.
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

/** Comes after an answer that joins a conference: the call can begin at once. */
export const ConferenceModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isConferenceModalVisible);
  // The number of the option selected last; it may be missing.
  const number = useAppSelector((state) => state.alertDetailReducer.selectedOption.data);
  const close = () => dispatch(closeDialogs());
  const join = () => {
    // Without a number nothing is dialled, but the modal closes all the same.
    if (number) GotoDialer(number);
    close();
  };
  // The check of isOpen keeps a press on the background from dispatching once the modal is already
  // closed.
  return (
    <BottomModal isVisible={isOpen} backgroundPress={() => isOpen && close()}>
      <View {...testProperties('conConferenceModal', true)} style={dialogStyles.card}>
        <View style={dialogStyles.header} />
        <View style={dialogStyles.body}>
          <JoinButton name="ConferenceModal" onPress={join} />
          <Button
            automationId="ConferenceModalDone"
            text={localeStrings.doneButtonText}
            buttonStyle={dialogStyles.doneButton}
            textStyle={dialogStyles.cancelText}
            handlePress={close}
          />
        </View>
      </View>
    </BottomModal>
  );
};
