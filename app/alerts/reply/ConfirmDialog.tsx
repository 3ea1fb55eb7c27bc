/*
 * Shows the chosen answers once more and sends them only after a confirming press. The text is
 * built from the alert's options and the chosen responses in the store, one entry to a line.
 * Confirming dispatches confirmReply if there is a network, and going back dispatches
 * cancelOption.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { automationText, testProperties } from '../../components/styles/testProperties';
import type { RootState } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { listEntries } from './listEntries';
import { cancelOption } from './replySteps';
import { confirmReply } from './sendResponse';

/** All that is to go out. */
const describeAnswer = ({ alertDetailReducer }: RootState): string =>
  listEntries(alertDetailReducer.alertDetail?.data?.options, alertDetailReducer.responseBody.chosenResponses)
    .map(({ shown }) => isolate(shown))
    .join('\n');

/** The last step of an answer, over the dialog that took it. Without a network it says why it goes no further. */
export const ConfirmDialog = () => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.alertDetailReducer.isShowConfirmDialog);
  const hasQuestions = useAppSelector((state) => Boolean(state.alertDetailReducer.selectedOption.followup));
  // The selector returns a string, which is compared by value: the list is built anew at each run,
  // yet the dialog renders again only if the text differs.
  const answer = useAppSelector(describeAnswer);
  const isOffline = useAppSelector((state) => state.networkReducer.isConnected !== true);
  // Remembers that a press came without a network. The message also needs isOffline, so it gives
  // way to the usual line as soon as the network is back; the answer then waits for another press.
  const [isHeldUp, setIsHeldUp] = useState(false);
  const { confirmText, back, yourResponse, yourSelected, offlineConnectionMessage } = localeStrings;
  const confirm = {
    text: confirmText,
    autoText: automationText._Confirm,
    isDefault: true,
    onPressButton: () => {
      setIsHeldUp(isOffline);
      if (!isOffline) void dispatch(confirmReply());
    },
  };
  const giveUp = { text: back, autoText: automationText.back, onPressButton: () => dispatch(cancelOption()) };
  const line = hasQuestions ? yourSelected : yourResponse;
  return (
    <View {...testProperties('ConfirmDialog', true)}>
      <AlertDialog
        visible={isShown}
        title={localeStrings.confirmSelection}
        description={isHeldUp && isOffline ? offlineConnectionMessage : line}
        description2={answer}
        listButtons={[confirm, giveUp]}
      />
    </View>
  );
};
