import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { openSOS } from '../../safety/shared/SOSCard';
import { useUnfinished } from '../shared/useUnfinished';

/** On the sign-in page, for somebody whose session has ended by itself: they read here what they left unfinished. */
export const SessionEndedDialog = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  return (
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
        // Whoever has taken up the phone to call for help finds the numbers here.
        {
          text: localeStrings.sosSliderText,
          autoText: 'SOS',
          isDestructive: true,
          onPressButton: () => void dispatch(openSOS()),
        },
      ]}
    />
  );
};
