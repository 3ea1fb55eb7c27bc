/*
 * Takes a phone number as the answer to the current question, and enables the submit button once
 * IsValidPhone accepts the text. The text goes through useTypedAnswer into the reply state rather
 * than into component state, so it isn't lost when the dialog unmounts. The country is chosen on
 * another screen: the dialog closes first, and the navigation follows after a delay. The number
 * field then shows the country and dial code held in the alert detail state.
 */
import { Keyboard, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';

import { noOutline } from '../../components/forms/inputBase';
import { IsValidPhone } from '../../components/forms/inputValidators';
import { KeyboardType } from '../../components/forms/KeyboardType';
import { Colors } from '../../components/styles/Colors';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { navigation } from '../../core/navigation/navigation';
import { screenNames } from '../../core/navigation/screenNames';
import type { AppThunk } from '../../core/store/types';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { togglePhoneNumberModal } from '../shared/alertDetailReducer';
import { cancelOption, leaveReply, replyDelay } from './leaveReply';
import { ReplyDialog, SubmitButton, useTypedAnswer } from './ReplyDialog';
import { responseModalStyle as styles } from './responseModalStyle';

/**
 * The wait between closing the dialog and opening the list of countries: half a second.
 */
const delayMs = 500;

/** Leaves the reply for the list of countries. Without a network that list can't be opened. */
const showCountryCodeScreen = (): AppThunk => (dispatch, getState) => {
  // A delayed step that is still pending ends this early, so a second press within the 500 ms
  // doesn't schedule a second navigation. An isConnected that is null or undefined counts as no
  // network.
  if (replyDelay.isPending || !getState().networkReducer.isConnected) return;
  // The dialog has to be told to close before the wait starts, or it would still be open when the
  // next screen arrives.
  dispatch(togglePhoneNumberModal(false));
  // MessageAndResponseCard uses replyDelay.cancel as its effect cleanup, so a navigation still
  // waiting is dropped when that card unmounts.
  replyDelay.run(delayMs, () => navigation.navigate(screenNames.AlertFollowUpCountryCode));
};

/** A phone number reads the same way everywhere. */
const own = StyleSheet.create({ row: { direction: 'ltr' }, number: { textAlign: 'left', ...noOutline } });

interface Props {
  value: string;
  /**
   * Receives the bare number on every change, valid or not; PhoneNumberModal passes type here,
   * which stores it.
   */
  onChange: (number: string) => void;
}

const CountryCodeButton = () => {
  const dispatch = useAppDispatch();
  const code = useAppSelector((state) => state.alertDetailReducer.followUpSelectedCode);
  return (
    <TouchableOpacity
      {...testProperties('btnDetailsCountryCode', true)}
      role="button"
      style={styles.countryCode}
      onPress={() => dispatch(showCountryCodeScreen())}
    >
      <Text {...testProperties('txtDetailsCountryCode')} style={styles.phoneText}>
        {`(${code})`}
      </Text>
      <SVGImageAssets.DropdownArrow {...testProperties('imgDetailsCountryCode')} width={16} height={16} />
    </TouchableOpacity>
  );
};

/** The country and its dial code stand beside the number; the answer holds the number alone. */
const PhoneNumberField = ({ value, onChange }: Props) => {
  const dialCode = useAppSelector((state) => state.alertDetailReducer.followUpDialCode);
  // The done key keeps the focus because of submitBehavior, so an unfinished number leaves the
  // keyboard up and a valid one dismisses it.
  return (
    <View style={[styles.phone, own.row]}>
      <CountryCodeButton />
      <Text {...testProperties('txtDetailsDialCode')} style={styles.phoneText}>
        {dialCode}
      </Text>
      <TextInput
        {...testProperties('inpDetailsPhoneNumber')}
        style={[styles.phoneText, styles.phoneInput, own.number]}
        value={value}
        keyboardType={KeyboardType.PhonePad}
        returnKeyType="done"
        submitBehavior="submit"
        placeholder={localeStrings.phonePlaceholder}
        placeholderTextColor={Colors.entryPlaceHolder}
        onChangeText={onChange}
        onSubmitEditing={() => IsValidPhone(value) && Keyboard.dismiss()}
      />
    </View>
  );
};

export const PhoneNumberModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isPhoneNumberModalVisible);
  // The text is looked up by the id of the current question and is empty until something is typed.
  // hasNext turns the submit button into a "next" button when the question has a followup, and
  // submit passes that followup on with the text.
  const { question, text, hasNext, type, submit } = useTypedAnswer();
  return (
    <ReplyDialog
      name="PhoneNumber"
      isOpen={isOpen}
      isTyped
      title={localeStrings.phoneNumberModalTitleText}
      question={question}
      questionLines={15}
      onPressBeside={() => dispatch(leaveReply())}
      onCancel={() => dispatch(cancelOption())}
    >
      <View>
        <Text {...testProperties('txtPhoneNumberLabel')} style={styles.phoneLabel}>
          {localeStrings.mobilePhoneNumberText}
        </Text>
        <PhoneNumberField value={text} onChange={type} />
      </View>
      <SubmitButton hasNext={hasNext} isEnabled={IsValidPhone(text)} onPress={submit} />
    </ReplyDialog>
  );
};
