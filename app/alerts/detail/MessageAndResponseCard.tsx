import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { Spinner } from '../../components/screen/Spinner';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { closeCurrentModalPopup } from '../../core/store/modalActions';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { findPhoneNumbers } from '../../core/utils/findPhoneNumbers';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { alertSources } from '../api/alertSources';
import { ReplyDialogs } from '../reply/ReplyDialogs';
import { dropNextStep, leaveReply, openReply } from '../reply/replySteps';
import { readAnswer } from '../reply/sentAnswers';
import { type AlertDetailRecord, type AlertResponse, keyOf, sourceOf } from '../types';
import { AlertCard } from './AlertCard';
import { ConferenceCard } from './ConferenceCard';
import { parseRecordedText, splitMessageText, type TextPart } from './messageText';

/** A blank that no line ends at. */
const staysOnLine = '\u00a0';

const MarkedText = ({ text, mark, line }: TextPart & { line: string }) => {
  if (mark === 'phone')
    return (
      <Text
        kind="strong"
        color="primary"
        style={styles.phoneNumber}
        onPress={() => GotoDialer(text)}
        // It marks the number for copying, and the finger that is lifted then doesn't dial.
        onLongPress={() => undefined}
      >
        {isolate(text.replaceAll(' ', staysOnLine), line)}
      </Text>
    );
  return <Text kind={mark ? 'strong' : 'part'}>{text}</Text>;
};

/** None until the rules of all countries are there; a text without a number doesn't ask for them. */
const usePhoneNumbers = (text: string): readonly string[] => {
  const [found, setFound] = useState({ text, numbers: [] as readonly string[] });
  useEffect(() => {
    let isWanted = true;
    void findPhoneNumbers(text).then((numbers) => {
      if (isWanted && numbers.length > 0) setFound({ text, numbers });
    });
    return () => {
      isWanted = false;
    };
  }, [text]);
  return found.text === text ? found.numbers : [];
};

interface AlertMessageProps {
  message?: string;
}

/** The text of an alert. A press on a phone number in its first line dials that number. */
const AlertMessage = ({ message = '' }: AlertMessageProps) => {
  const { firstLine, rest } = splitMessageText(message);
  const phoneNumbers = usePhoneNumbers(firstLine);
  return (
    <Text id="txtDescription" style={styles.message}>
      {parseRecordedText(firstLine, phoneNumbers).map((part, index) => (
        <MarkedText key={index} {...part} line={firstLine} />
      ))}
      {'\n'}
      {rest}
    </Text>
  );
};

interface ReplyButtonProps {
  alert: AlertDetailRecord;
}

/**
 * The way to reply. While an answer is on its way it rests, and it gives way to the answer that has arrived. People
 * who have said that they are safe may need help later: that alert goes on taking answers.
 */
const ReplyButton = ({ alert }: ReplyButtonProps) => {
  const dispatch = useAppDispatch();
  const answer = useAppSelector((state) => readAnswer(state, alert));
  const [isUnderWay, isAnswered] = [answer === 'underWay', answer === 'taken'];
  const takesOne = alertSources[sourceOf(alert)].answer !== undefined;
  if (isAnswered && takesOne)
    return (
      <Button
        automationId="ReplySubmitted"
        look="plain"
        text={localeStrings.replySubmittedText}
        isDisabled
        svgIcon={<SVGImageAssets.GreenTick />}
        buttonStyle={[styles.withIcon, styles.replySubmitted]}
      />
    );
  return (
    <>
      <Button
        automationId="ReplyButton"
        text={localeStrings.replyButtonText}
        isDisabled={isUnderWay && takesOne}
        svgIcon={isUnderWay && <Spinner aria-hidden color={Colors.white} />}
        buttonStyle={styles.withIcon}
        handlePress={() => dispatch(openReply(keyOf(alert)))}
      />
      {!isAnswered && (
        <Text kind="caption" id="txtReplyRequired" style={styles.replyRequired}>
          {localeStrings.replyButtonSubText}
        </Text>
      )}
    </>
  );
};

/** Another alert is about to open. What was typed to this one stays. */
const useForcedClose = (): void => {
  const dispatch = useAppDispatch();
  const isForced = useAppSelector((state) => state.notificationReducer.forceClose);
  useEffect(() => {
    if (!isForced) return;
    dispatch(leaveReply());
    dispatch(closeCurrentModalPopup(false));
  }, [dispatch, isForced]);
};

interface Props {
  /** Shown until the alert is loaded: no answer can go out before. */
  known?: AlertDetailRecord;
  /** The answers that the alert held when it was opened. */
  responses?: readonly AlertResponse[] | null;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

/** The message of the open alert and, while the alert takes answers or has one, the whole way to reply. */
export const MessageAndResponseCard = ({ known, responses, isPlain = false }: Props) => {
  const dispatch = useAppDispatch();
  const loaded = useAppSelector((state) => state.alertDetailReducer.alertDetail?.data);
  const alert = known ?? loaded;
  const repliesTo = useAppSelector((state) => state.alertDetailReducer.replyTo);
  useForcedClose();
  useEffect(() => () => void dispatch(dropNextStep()), [dispatch]);
  if (!alert) return null;
  const canReply = !known && Boolean(alert.options?.length) && (Boolean(alert.responded) || !alert.closed);
  return (
    <>
      <AlertCard name="AlertDetails" isPlain={isPlain}>
        <View {...testProperties('conAlertDetailsContent', true)}>
          <AlertMessage message={alert.message || alert.title} />
          {canReply && <ReplyButton alert={alert} />}
        </View>
      </AlertCard>
      {repliesTo === keyOf(alert) && <ReplyDialogs alert={alert} />}
      <ConferenceCard alert={alert} responses={responses} isPlain={isPlain} />
    </>
  );
};

const styles = StyleSheet.create({
  /** Links and codes can be copied. */
  message: { lineHeight: 24, userSelect: 'text' },
  phoneNumber: { textDecorationLine: 'underline' },
  withIcon: { minHeight: 50, flexDirection: 'row', gap: Padding.Small },
  /** Says something, and can't be pressed. */
  replySubmitted: {
    minHeight: 36,
    borderWidth: 1,
    borderColor: Colors.primary,
    opacity: 1,
    boxShadow: 'none',
  },
  replyRequired: { marginTop: Padding.XSmall, marginBottom: 35, textAlign: 'center' },
});
