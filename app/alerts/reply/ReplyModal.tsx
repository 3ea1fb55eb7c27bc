import { ScrollView, Text, TextInput, View } from 'react-native';

import { ButtonGroup } from '../../components/buttons/ButtonGroup';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { inputBase } from '../../components/forms/inputBase';
import { Colors } from '../../components/styles/Colors';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { deviceLocale } from '../../platform/deviceLocale';
import type { AlertDetailRecord, AlertResponseOption } from '../types';
import { handleSelect } from './handleSelect';
import { cancelOption, leaveReply } from './leaveReply';
import { onPressFollowUpSubmit } from './onPressFollowUpSubmit';
import { ReplyDialog, SubmitButton, useTypedAnswer } from './ReplyDialog';
import { responseModalStyle as styles } from './responseModalStyle';

interface ResponseListProps {
  automationId: string;
  options: readonly AlertResponseOption[];
  onSelected: (option: AlertResponseOption) => unknown;
}

/** One button for each answer, in the order of the alert. */
const ResponseList = ({ automationId, options, onSelected }: ResponseListProps) => (
  <ScrollView bounces={false} snapToInterval={25}>
    <ButtonGroup
      automationId={automationId}
      options={options.map((option) => ({ ...option, key: String(option.optionHistoryId) }))}
      onSelected={(option) => void onSelected(option)}
    />
  </ScrollView>
);

interface Props {
  alert: AlertDetailRecord;
}

/** The answers of an alert to choose from. */
export const ReplyModal = ({ alert }: Props) => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isResponseModalVisible);
  const [pick] = useSingleRun((option: AlertResponseOption) => dispatch(handleSelect(option)));
  const leave = () => dispatch(leaveReply());
  return (
    <ReplyDialog
      name="AlertResponse"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={alert.isCheckInRequest ? localeStrings.areYouSafeText : undefined}
      onPressBeside={leave}
      onCancel={leave}
    >
      <ResponseList automationId="AlertResponse" options={alert.options ?? []} onSelected={pick} />
    </ReplyDialog>
  );
};

export const MultipleChoiceModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isMultiChoiceModalVisible);
  const question = useAppSelector((state) => state.replyReducer.question);
  const pick = ({ index, followup }: AlertResponseOption) =>
    dispatch(onPressFollowUpSubmit({ response: index, freeForm: null }, followup));
  return (
    <ReplyDialog
      name="MultipleChoice"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={question?.text}
      questionLines={16}
      onCancel={() => dispatch(cancelOption())}
    >
      <ResponseList
        automationId="MultipleChoiceResponse"
        options={question?.options ?? []}
        onSelected={pick}
      />
    </ReplyDialog>
  );
};

const { MAX_LENGTH_FREE_FORM: longest } = Constants;

const countOf = (text: string): string => {
  const parts = [text.length, longest];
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
