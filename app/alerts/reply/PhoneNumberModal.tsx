import { Text, View } from 'react-native';

import { IsValidPhone } from '../../components/forms/inputValidators';
import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { responseModalStyle as styles } from '../styles/responseModalStyle';
import { cancelOption } from './cancelOption';
import { leaveReply } from './leaveReply';
import { PhoneNumberField } from './PhoneNumberField';
import { ReplyDialog } from './ReplyDialog';
import { SubmitButton } from './SubmitButton';
import { useTypedAnswer } from './useTypedAnswer';

export const PhoneNumberModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isPhoneNumberModalVisible);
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
