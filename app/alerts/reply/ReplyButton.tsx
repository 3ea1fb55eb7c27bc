/*
 * Shows the button that starts a reply or, once the reply is submitted, a disabled one that says
 * so.
 */
import { Button } from '../../components/common/Button';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';

interface Props {
  isSubmitted: boolean;
  onPress: () => void;
}

/**
 * The submitted button gets no handlePress, so onPress can't run from it. The two automation ids
 * differ, which lets a test tell the states apart.
 */
export const ReplyButton = ({ isSubmitted, onPress }: Props) =>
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
