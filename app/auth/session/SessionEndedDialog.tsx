import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { useUnfinished } from '../shared/useUnfinished';

/** On the sign-in page, for somebody whose session has ended by itself: they read here what they left unfinished. */
export const SessionEndedDialog = ({ onClose }: { onClose: () => void }) => (
  <AlertDialog
    weight="session"
    title={localeStrings.timeoutTitle}
    description={localeStrings.timeoutMessage}
    description2={useUnfinished()}
    isHorizontal
    listButtons={[
      {
        text: localeStrings.okText,
        autoText: automationText.OKText,
        isDefault: true,
        onPressButton: onClose,
      },
    ]}
  />
);
