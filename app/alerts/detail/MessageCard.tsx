/*
 * Shows the message of an alert in a card and, below it, either the button to reply or the sign
 * that a reply was submitted. No state is kept here: the caller says whether a reply is submitted
 * and handles the press. The message is split into a first line, which is parsed into marked
 * parts, and a rest that is shown as it is.
 */
import { Text, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { testProperties } from '../../components/styles/testProperties';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import type { AlertDetailRecord } from '../types';
import { alertDetailStyle as styles } from './alertDetailStyle';
import { parseRecordedText, splitMessageText, type TextPart } from './messageText';

interface ReplyButtonProps {
  isSubmitted: boolean;
  onPress: () => void;
}

const ReplyButton = ({ isSubmitted, onPress }: ReplyButtonProps) =>
  isSubmitted ? (
    <Button
      automationId="ReplySubmitted"
      text={localeStrings.replySubmittedText}
      isDisabled
      buttonStyle={styles.replySubmitted}
      textStyle={styles.replySubmittedText}
    />
  ) : (
    <Button
      automationId="ReplyButton"
      text={localeStrings.replyButtonText}
      buttonStyle={styles.replyButton}
      handlePress={onPress}
    />
  );

interface RequireReplyTextProps {
  isSubmitted: boolean;
}

/**
 * The container stays in both states and its style has a minimum height of 20, so the space below
 * the button remains when the hint goes.
 */
const RequireReplyText = ({ isSubmitted }: RequireReplyTextProps) => (
  <View style={styles.replyRequired}>
    {!isSubmitted && (
      <Text {...testProperties('txtReplyRequired')} style={styles.replyRequiredText}>
        {localeStrings.replyButtonSubText}
      </Text>
    )}
  </View>
);

const MarkedText = ({ text, mark }: TextPart) => {
  if (mark === 'phone')
    return (
      <Text role="link" style={styles.phoneNumber} onPress={() => GotoDialer(text)}>
        {text}
      </Text>
    );
  return <Text style={mark && styles.identifier}>{text}</Text>;
};

interface AlertMessageProps {
  message?: string;
}

/** The text of an alert. A press on a phone number in its first line dials that number. */
const AlertMessage = ({ message = '' }: AlertMessageProps) => {
  const { firstLine, rest } = splitMessageText(message);
  return (
    <Text {...testProperties('txtDescription')} style={styles.message}>
      {parseRecordedText(firstLine).map((part, index) => (
        <MarkedText key={index} {...part} />
      ))}
      {'\n'}
      {rest}
    </Text>
  );
};

interface Props {
  alert: AlertDetailRecord;
  isReplySubmitted: boolean;
  onReply: () => void;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

/** The message and, while the alert takes answers or has one, the way to reply. */
export const MessageCard = ({ alert, isReplySubmitted, onReply, isPlain = false }: Props) => {
  // Without options there is nothing to answer with, whatever the other fields say. With options,
  // a closed alert keeps this part only if it was responded to: closed and responded gives true,
  // closed and not responded gives false.
  const canReply = Boolean(alert.options?.length) && (Boolean(alert.responded) || !alert.closed);
  // When isPlain is set the style is false, which React Native ignores, so the margins, the
  // background and the shadow of a card aren't drawn a second time inside the panel.
  return (
    <View {...testProperties('conAlertDetailsCard', true)} style={!isPlain && styles.card}>
      <View {...testProperties('conAlertDetailsContent', true)}>
        <AlertMessage message={alert.message} />
        {canReply && (
          <>
            <ReplyButton isSubmitted={isReplySubmitted} onPress={onReply} />
            <RequireReplyText isSubmitted={isReplySubmitted} />
          </>
        )}
      </View>
    </View>
  );
};
