/*
 * Takes a free-text answer to the current question in a dialog with a multiline field, a length
 * counter and a submit button. The alert detail state decides whether the dialog is open, while
 * the question, the text and the submit action come from useTypedAnswer. Typing goes out through
 * type and comes back as text, so the field and the counter show the same value. A press beside
 * the dialog dispatches leaveReply, the cancel button cancelOption.
 */
import { Text, TextInput, View } from 'react-native';

import { inputBase } from '../../components/common/inputBase';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/deviceLocale';
import { responseModalStyle as styles } from '../styles/responseModalStyle';
import { cancelOption } from './cancelOption';
import { leaveReply } from './leaveReply';
import { ReplyDialog } from './ReplyDialog';
import { SubmitButton } from './SubmitButton';
import { useTypedAnswer } from './useTypedAnswer';

const { MAX_LENGTH_FREE_FORM: longest } = Constants;

/**
 * With 12 characters typed and a limit of, say, 200 this gives "12 / 200". Length counts UTF-16
 * units, so one emoji adds two or more.
 */
const countOf = (text: string): string => {
  const parts = [text.length, longest];
  // In a right-to-left locale the same example reads "200 / 12". The reversal works in place, on
  // an array made anew for each call.
  return (deviceLocale.isRTL ? parts.reverse() : parts).join(' / ');
};

export const FreeTextModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isFreeFormModalVisible);
  const { question, text, hasNext, type, submit } = useTypedAnswer();
  return (
    <ReplyDialog
      name="FreeForm"
      isOpen={isOpen}
      isTyped
      title={localeStrings.modalTypeReply}
      question={question}
      questionLines={16}
      onPressBeside={() => dispatch(leaveReply())}
      onCancel={() => dispatch(cancelOption())}
    >
      <View {...testProperties('conFreeFormText', true)} style={styles.freeForm}>
        <TextInput
          {...testProperties('inpFreeFormText')}
          style={[styles.freeFormInput, inputBase]}
          value={text}
          multiline
          numberOfLines={3}
          maxLength={longest}
          autoCapitalize="none"
          returnKeyType="done"
          placeholder={localeStrings.freeformPlaceholderText}
          placeholderTextColor={Colors.entryPlaceHolder}
          onChangeText={type}
        />
        <Text {...testProperties('txtFreeFormTextCounter')} style={styles.freeFormCounter}>
          {countOf(text)}
        </Text>
      </View>
      <SubmitButton hasNext={hasNext} isEnabled={text.length > 0} onPress={submit} />
    </ReplyDialog>
  );
};
