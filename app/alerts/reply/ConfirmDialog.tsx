import { View } from 'react-native';

import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText } from '../../components/styles/automationText';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { cancelOption } from './cancelOption';
import { confirmReply } from './confirmReply';

/** The last step of an answer, over the dialog that took it. */
export const ConfirmDialog = () => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.replyReducer.isShowConfirmDialog);
  const option = useAppSelector((state) => state.alertDetailReducer.selectedOption);
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const confirm = {
    text: localeStrings.confirmText,
    autoText: automationText._Confirm,
    isDefault: true,
    disabled: !isConnected,
    onPressButton: () => void dispatch(confirmReply()),
  };
  const back = {
    text: localeStrings.back,
    autoText: automationText.back,
    onPressButton: () => dispatch(cancelOption()),
  };
  return (
    <View {...testProperties('ConfirmDialog', true)}>
      <AlertDialog
        visible={isShown}
        title={localeStrings.confirmSelection}
        description={option.followup === null ? localeStrings.yourResponse : localeStrings.yourSelected}
        description2={option.text}
        listButtons={[confirm, back]}
      />
    </View>
  );
};
