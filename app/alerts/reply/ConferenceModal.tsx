/*
 * Shows a sheet with a button to join the conference and one to finish without calling. Whether it
 * is open and which number it dials both come from the alert detail in the store, so it takes no
 * props. The ways out all go through closeDialogs, which has to reset the flag in the store, as
 * the component keeps no state of its own.
 */
import { View } from 'react-native';

import { Button } from '../../components/common/Button';
import { BottomModal } from '../../components/dialogs/BottomModal';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { GotoDialer } from '../../core/utils/GotoDialer';
import { localeStrings } from '../../localization/localeStrings';
import { responseModalStyle as styles } from '../styles/responseModalStyle';
import { closeDialogs } from './closeDialogs';
import { JoinButton } from './JoinButton';

/** Comes after an answer that joins a conference: the call can begin at once. */
export const ConferenceModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isConferenceModalVisible);
  const number = useAppSelector((state) => state.alertDetailReducer.selectedOption.data);
  const close = () => dispatch(closeDialogs());
  const join = () => {
    // The option may carry no number; then the press only closes the sheet.
    if (number) GotoDialer(number);
    close();
  };
  // The background press is ignored while the sheet is closed, so that it dispatches nothing
  // needlessly.
  return (
    <BottomModal isVisible={isOpen} backgroundPress={() => isOpen && close()}>
      <View {...testProperties('conConferenceModal', true)} style={styles.card}>
        <View style={styles.header} />
        <View style={styles.body}>
          <JoinButton name="ConferenceModal" onPress={join} />
          <Button
            automationId="ConferenceModalDone"
            text={localeStrings.doneButtonText}
            buttonStyle={styles.doneButton}
            textStyle={styles.cancelText}
            handlePress={close}
          />
        </View>
      </View>
    </BottomModal>
  );
};
