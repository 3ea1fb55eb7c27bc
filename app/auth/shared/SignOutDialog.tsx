import { useBegunReport } from '../../checkin/shared/useBegunReport';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { useUnfinished } from './useUnfinished';

interface Props {
  /** The account changes, and somebody stays signed in. */
  isChange?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Asks for confirmation of a sign-out, and says what is still unfinished. */
export const SignOutDialog = ({ isChange = false, onConfirm, onCancel }: Props) => {
  const report = useBegunReport();
  const discard = {
    text: `${localeStrings.discardText}: ${localeStrings.newSentrelHeaderTitle}`,
    autoText: automationText.discardText,
    isDestructive: true,
    onPressButton: report?.discard,
  };
  return (
    <AlertDialog
      title={isChange ? localeStrings.switchAccountText : localeStrings.confirmSignOutTitleText}
      description={isChange ? undefined : localeStrings.confirmSignOutMessageText}
      description2={[useUnfinished(), report?.text].filter(Boolean).join('\n\n') || undefined}
      listButtons={[
        {
          text: localeStrings.confirm,
          autoText: automationText.confirm,
          isDefault: true,
          isDestructive: !isChange,
          onPressButton: onConfirm,
        },
        ...(report ? [discard] : []),
        {
          text: localeStrings.cancel,
          autoText: automationText.cancel,
          isDefault: true,
          onPressButton: onCancel,
        },
      ]}
    />
  );
};
