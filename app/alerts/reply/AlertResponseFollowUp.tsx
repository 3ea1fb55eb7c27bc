import { useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';

import { Button, buttonStyles } from '../../components/buttons/Button';
import { RadioButtonGroup } from '../../components/buttons/RadioButtonGroup';
import { inputBase } from '../../components/forms/inputBase';
import { IsValidFollowUpPhone } from '../../components/forms/inputValidators';
import { KeyboardType, TimePickerDisplay } from '../../components/forms/KeyboardType';
import { Loading } from '../../components/screen/Loading';
import { Colors } from '../../components/styles/Colors';
import { Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { face, FontSize } from '../../components/text/FontFamily';
import { isIOS } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { dayjs, TimeFormat } from '../../core/utils/dayjs';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { TimePicker } from '../../platform/TimePicker';
import { FollowupType, FreeFormType } from '../shared/RespondType';
import type { AlertFollowUp } from '../types';
import { answerStep, type FollowUpAnswer, type FollowUpStep, isLastQuestion } from './FollowUpAnswer';
import { sendFollowUpAnswers } from './sendResponse';

interface FollowUpTimeProps {
  onAnswer: (answer: FollowUpAnswer) => void;
}

/** A field that opens and closes the phone's time picker. */
const FollowUpTime = ({ onAnswer }: FollowUpTimeProps) => {
  const [now] = useState(() => new Date());
  const [moment, setMoment] = useState<Date>();
  const [isOpen, setIsOpen] = useState(false);
  const pick = (picked: Date) => {
    setIsOpen(isIOS);
    setMoment(picked);
    onAnswer({ text: formatMilitaryTime(picked) });
  };
  return (
    <View>
      <TouchableOpacity
        {...testProperties('inpTimeMilitary', true)}
        role="button"
        style={styles.timeRow}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text {...testProperties('txtSelectedTime')} style={styles.time}>
          {moment ? dayjs(moment).format(TimeFormat.TIME_MILITARY_PATTERN) : localeStrings.timePlaceholder}
        </Text>
        <SVGImageAssets.TimePickerIcon {...testProperties('imgTimePickerIcon')} />
      </TouchableOpacity>
      {isOpen && (
        <TimePicker
          testID={testProperties('dtpSelectedTime').testID}
          value={moment ?? now}
          display={TimePickerDisplay.Spinner}
          onSelect={pick}
          onCancel={() => setIsOpen(false)}
        />
      )}
    </View>
  );
};

interface ControlProps {
  onAnswer: (answer: FollowUpAnswer | undefined) => void;
}

const PhoneControl = ({ onAnswer }: ControlProps) => (
  <TextInput
    {...testProperties('inpPhoneNumber')}
    style={[styles.phoneInput, inputBase]}
    keyboardType={KeyboardType.PhonePad}
    placeholder={localeStrings.phonePlaceholder}
    onChangeText={(text) => onAnswer(IsValidFollowUpPhone(text) ? { text } : undefined)}
  />
);

const TextControl = ({ onAnswer }: ControlProps) => {
  const [length, setLength] = useState(0);
  const change = (text: string) => {
    setLength(text.length);
    onAnswer(text ? { text } : undefined);
  };
  return (
    <>
      <TextInput
        {...testProperties('inpFreeForm')}
        style={[styles.freeFormInput, inputBase]}
        multiline
        numberOfLines={3}
        maxLength={Constants.MAX_LENGTH_FREE_FORM}
        placeholder={localeStrings.freeFormPlaceHolder}
        onChangeText={change}
      />
      <Text style={styles.counter}>
        <Text {...testProperties('txtCount')} style={length > 0 && styles.counted}>
          {length}
        </Text>
        /{Constants.MAX_LENGTH_FREE_FORM}
      </Text>
    </>
  );
};

const typedControls = {
  [FreeFormType.Time]: FollowUpTime,
  [FreeFormType.Phone]: PhoneControl,
  [FreeFormType.Freeform]: TextControl,
};

interface Props extends ControlProps {
  followup: AlertFollowUp;
}

/** What takes the answer to a question of its kind. */
const FollowUpControl = ({ followup, onAnswer }: Props) => {
  const { followupType, options, freeForm } = followup;
  if (followupType === FollowupType.MultipleChoice)
    return (
      <RadioButtonGroup
        automationId="MultiChoice"
        options={(options ?? []).map((option) => ({ ...option, key: String(option.optionHistoryId) }))}
        onSelected={(option) => onAnswer({ option })}
      />
    );
  const Control = freeForm && typedControls[freeForm.freeFormType];
  return <View>{Control && <Control onAnswer={onAnswer} />}</View>;
};

const useFollowUps = ({
  followup,
  index = 0,
  responseBody,
  responses = [],
}: ScreenProps<'AlertResponseFollowUp'>) => {
  const dispatch = useAppDispatch();
  const { chosenResponses } = responseBody;
  const [step, setStep] = useState<FollowUpStep>({ followup, index, chosenResponses, responses });
  const [answer, setAnswer] = useState<FollowUpAnswer>();
  const send = () => {
    if (!answer) return;
    const { next, ...lists } = answerStep(step, answer);
    if (!next) return void dispatch(sendFollowUpAnswers(responseBody, lists));
    setStep({ ...lists, followup: next, index: step.index + 1 });
    setAnswer(undefined);
  };
  return { step, answer, setAnswer, send };
};

/** Asks the questions of an answer one after the other, each on the whole screen, and sends the lot. */
export const AlertResponseFollowUp = (props: ScreenProps<'AlertResponseFollowUp'>) => {
  const { step, answer, setAnswer, send } = useFollowUps(props);
  const isLoading = useAppSelector((state) => state.alertDetailReducer.isLoading);
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const isDisabled = !answer || !isConnected;
  return (
    <View style={styles.screen}>
      {isLoading && <Loading />}
      {/* Stays while it sends, so that a refused answer is still filled in. */}
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={isLoading && styles.hidden}
        contentContainerStyle={styles.page}
      >
        <Text {...testProperties('txtTitle')} style={styles.question}>
          {step.followup.text}
        </Text>
        <FollowUpControl key={step.index} followup={step.followup} onAnswer={setAnswer} />
        <Button
          automationId="Send"
          text={isLastQuestion(step.followup) ? localeStrings.sendResponse : localeStrings.nextCapsText}
          isDisabled={isDisabled}
          buttonStyle={isDisabled && buttonStyles.disableButtonStyle}
          handlePress={send}
        />
      </ScrollView>
    </View>
  );
};

const text = {
  color: Colors.blackBoldText,
  ...face.regular,
  fontSize: FontSize.Medium,
} as const;
const input = {
  ...text,
  padding: Padding.Small,
  borderWidth: 1,
  borderRadius: 3,
  borderColor: Colors.followUpInputBorderColor,
} as const;

/** A question to an answer, on a screen of its own. */
const styles = StyleSheet.create({
  screen: { flex: 1, padding: Margin.Medium, backgroundColor: Colors.white },
  /** Ends above the home tab, which rises out of the tab bar. */
  page: { paddingBottom: Padding.XLarge },
  hidden: { display: 'none' },
  question: {
    ...text,
    marginBottom: Margin.Medium,
    textAlign: 'center',
    ...face.bold,
    fontSize: FontSize.XLarge,
  },
  freeFormInput: { ...input, height: 70, textAlignVertical: 'top' },
  counter: {
    ...text,
    alignSelf: 'flex-end',
    marginTop: 4,
    color: Colors.entryPlaceHolder,
    fontSize: FontSize.Small,
  },
  counted: { color: Colors.primary },
  timeRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Padding.Regular,
    borderBottomWidth: 1,
    borderBottomColor: Colors.dividerGray,
  },
  time: text,
  phoneInput: { ...input, height: 48 },
});
