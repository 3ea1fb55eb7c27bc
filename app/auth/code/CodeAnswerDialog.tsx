import { renderAlertPopup } from '../../components/dialogs/renderAlertPopup';
import { renderOfflinePopup } from '../../components/dialogs/renderOfflinePopup';
import { localeStrings } from '../../localization/localeStrings';
import type { CodeAnswer } from './useRequestCode';

interface Props {
  answer?: CodeAnswer;
  isByEmail: boolean;
  onClose: () => void;
}

const sentText = (isByEmail: boolean): string =>
  isByEmail
    ? localeStrings.emailVerificationCodeSentIfRegisteredMessage
    : localeStrings.phoneVerificationCodeSentIfRegisteredMessage;

/** Tells what came of the request for a code. */
export const CodeAnswerDialog = ({ answer, isByEmail, onClose }: Props) => {
  if (!answer) return null;
  if (answer === 'offline') return renderOfflinePopup(true, onClose);
  if (answer === 'sent')
    return renderAlertPopup(true, localeStrings.verificationCodeSentText, sentText(isByEmail), onClose);
  const reason =
    answer === 'tooManyTries' ? localeStrings.RetryAttemptsExceededText : localeStrings.genericErrorMessage;
  return renderAlertPopup(true, localeStrings.verificationCodeFailedText, reason, onClose);
};
