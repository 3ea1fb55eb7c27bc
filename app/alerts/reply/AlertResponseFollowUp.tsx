/*
 * Asks the follow-up questions of an alert answer in turn and sends the finished answer.
 * useFollowUps holds the current step and the answer in the making; the control for the question
 * reports through onAnswer, with undefined for input that does not count yet. A press on the
 * button hands both to answerStep, which yields either a next question or the complete lists.
 * Those go out through sendResponse, and useWayHome watches the store until the service has taken
 * them, then updates the alert list and opens the dashboard.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { RadioButtonGroup } from '../../components/buttons/RadioButtonGroup';
import { Touchable } from '../../components/buttons/Touchable';
import { inputBase } from '../../components/forms/inputBase';
import { IsValidFollowUpPhone } from '../../components/forms/inputValidators';
import { KeyboardType, TimePickerDisplay } from '../../components/forms/KeyboardType';
import { focusedFrame, useFocus } from '../../components/forms/useFocus';
import { Loading } from '../../components/screen/Loading';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { Height, Margin, Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { FontSize } from '../../components/text/FontFamily';
import { Text, textKinds } from '../../components/text/Text';
import { isIOS } from '../../core/config/AppConfig';
import { Constants } from '../../core/config/Constants';
import { navigation } from '../../core/navigation/navigation';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { screenNames } from '../../core/navigation/screenNames';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { formatClockTime, formatMilitaryTime } from '../../core/utils/dateTimeUtils';
import { localeStrings } from '../../localization/localeStrings';
import { TimePicker } from '../../platform/views/TimePicker';
import { updateResponseOptions } from '../state/alertListReducer';
import { type AlertFollowUp, type AlertRef, type AlertResponse, FollowupType, FreeFormType } from '../types';
import { answerStep, type FollowUpAnswer, type FollowUpStep, isLastQuestion } from './FollowUpAnswer';
import { sendResponse } from './sendResponse';
import { findAnswers } from './sentAnswers';

interface FollowUpTimeProps {
  /**
   * Takes no undefined, unlike the other controls: a time once picked can be replaced but not
   * emptied.
   */
  onAnswer: (answer: FollowUpAnswer) => void;
}

/** A field that opens and closes the phone's time picker. */
const FollowUpTime = ({ onAnswer }: FollowUpTimeProps) => {
  // Fixed when the field appears, so that the picker's start value does not move with the clock at
  // each render while nothing is picked.
  const [now] = useState(() => new Date());
  const [moment, setMoment] = useState<Date>();
  const [isOpen, setIsOpen] = useState(false);
  const pick = (picked: Date) => {
    // On iOS the spinner stays open to be turned further, and each onSelect replaces the answer;
    // elsewhere a pick closes it.
    setIsOpen(isIOS);
    setMoment(picked);
    // The answer carries the military form, while the row on the screen shows the same moment in
    // clock form.
    onAnswer({ text: formatMilitaryTime(picked) });
  };
  return (
    <View>
      <Touchable
        {...testProperties('inpTimeMilitary', true)}
        role="button"
        style={styles.timeRow}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text id="txtSelectedTime">{moment ? formatClockTime(moment) : localeStrings.timePlaceholder}</Text>
        <SVGImageAssets.TimePickerIcon {...testProperties('imgTimePickerIcon')} />
      </Touchable>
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
  /** The question, for a screen reader. */
  label: string;
  /**
   * Gets undefined as soon as the input stops being a valid answer, which disables the button
   * again.
   */
  onAnswer: (answer: FollowUpAnswer | undefined) => void;
}

/**
 * Judges the number at each change. An accepted number that is then edited into an invalid one
 * turns back into undefined, so the button cannot send the earlier value.
 */
const PhoneControl = ({ label, onAnswer }: ControlProps) => {
  const [isFocused, focusHandlers] = useFocus();
  return (
    <TextInput
      {...testProperties('inpPhoneNumber', { label })}
      {...focusHandlers}
      style={[textKinds.body, inputBase, styles.input, styles.phone, isFocused && focusedFrame]}
      keyboardType={KeyboardType.PhonePad}
      placeholder={localeStrings.phonePlaceholder}
      onChangeText={(text) => onAnswer(IsValidFollowUpPhone(text) ? { text } : undefined)}
    />
  );
};

const TextControl = ({ label, onAnswer }: ControlProps) => {
  const [length, setLength] = useState(0);
  const [isFocused, focusHandlers] = useFocus();
  const change = (text: string) => {
    setLength(text.length);
    // Blanks alone are no answer: three spaces make the counter show 3 and still give undefined.
    // Other text is passed on as typed, with its outer spaces.
    onAnswer(text.trim() ? { text } : undefined);
  };
  return (
    <>
      <TextInput
        {...testProperties('inpFreeForm', { label })}
        {...focusHandlers}
        style={[textKinds.body, inputBase, styles.input, styles.freeForm, isFocused && focusedFrame]}
        multiline
        numberOfLines={3}
        maxLength={Constants.MAX_LENGTH_FREE_FORM}
        placeholder={localeStrings.freeFormPlaceHolder}
        onChangeText={change}
      />
      <Text kind="caption" style={styles.counter}>
        <Text kind={length > 0 ? 'badge' : 'part'} id="txtCount">
          {length}
        </Text>
        /{Constants.MAX_LENGTH_FREE_FORM}
      </Text>
    </>
  );
};

/**
 * Each kind of free form needs its entry here; a kind without one would show no control, and its
 * question could not be answered.
 */
const typedControls = {
  [FreeFormType.Time]: FollowUpTime,
  [FreeFormType.Phone]: PhoneControl,
  [FreeFormType.Freeform]: TextControl,
};

interface Props extends Pick<ControlProps, 'onAnswer'> {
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
  // A question without a free form gets an empty view. No answer can come from it, so the button
  // stays disabled.
  const Control = freeForm && typedControls[freeForm.freeFormType];
  return <View>{Control && <Control label={followup.text} onAnswer={onAnswer} />}</View>;
};

/** Leads home once the service has the answer, also after another try. */
const useWayHome = (alert: AlertRef) => {
  const dispatch = useAppDispatch();
  // What this screen has sent. It is undefined until then, so that an earlier answer to the same
  // alert, already taken, does not close the screen as it opens.
  const [given, setGiven] = useState<readonly AlertResponse[]>();
  // The newest answer to the alert decides; without one, fate is undefined and nothing is loading.
  const fate = useAppSelector((state) => findAnswers(state, alert).at(-1)?.fate);
  // An effect event, because useFollowUps makes a new alert object at each render: as a dependency
  // of the effect below, it would run that effect every time.
  const leave = useEffectEvent((responses: readonly AlertResponse[]) => {
    dispatch(updateResponseOptions(alert, [...responses]));
    navigation.navigate(screenNames.Dashboard);
  });
  useEffect(() => {
    if (given && fate === 'taken') leave(given);
  }, [given, fate]);
  return { isLoading: fate === 'underWay', setGiven };
};

const useFollowUps = (props: ScreenProps<'AlertResponseFollowUp'>) => {
  const { followup, title, index = 0, responseBody, responses = [] } = props;
  const dispatch = useAppDispatch();
  const { notificationId, chosenResponses } = responseBody;
  const alert = { id: notificationId };
  const { isLoading, setGiven } = useWayHome(alert);
  // The props give only the starting step; later props do not reset it. With index 1 and one
  // chosen response, the first answer lands at place 1, behind that response, and the next
  // question gets index 2.
  const [step, setStep] = useState<FollowUpStep>({ followup, index, chosenResponses, responses });
  const [answer, setAnswer] = useState<FollowUpAnswer>();
  const send = () => {
    if (!answer) return;
    // The picked option or the free form decides here, not the text on the button: a followup
    // there asks on, none sends.
    const { next, ...lists } = answerStep(step, answer);
    if (next) {
      setStep({ ...lists, followup: next, index: step.index + 1 });
      // The old answer must go with its question; otherwise the button would stay enabled and give
      // it to the new question as well.
      setAnswer(undefined);
    } else {
      // The step stays as it is after sending. Another press after a refusal runs answerStep at
      // the same index, which replaces the last answer instead of adding it a second time.
      const whole = { ...responseBody, chosenResponses: lists.chosenResponses };
      // Without a title the first question stands in: followup is the one from the props, not that
      // of the current step.
      void dispatch(sendResponse(alert, whole, title ?? followup.text));
      setGiven(lists.responses);
    }
  };
  return { step, answer, setAnswer, send, isLoading };
};

/** Asks the questions of an answer one after the other, each on the whole screen, and sends the lot. */
export const AlertResponseFollowUp = (props: ScreenProps<'AlertResponseFollowUp'>) => {
  const { step, answer, setAnswer, send, isLoading } = useFollowUps(props);
  // A network state that is not yet known counts as not connected.
  const isConnected = useAppSelector((state) => state.networkReducer.isConnected === true);
  const isDisabled = !answer || !isConnected;
  // The control is keyed by step.index, so each question mounts a fresh one. Without the key, two
  // text questions in a row would share the typed text and its counter.
  return (
    <View style={styles.screen}>
      <PageHeader title={props.title ?? ''} automationId="FollowUp" onBack={props.navigation.goBack} />
      {isLoading && <Loading />}
      {/* Stays while it sends, so that a refused answer is still filled in. */}
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={isLoading && styles.hidden}
        contentContainerStyle={styles.page}
      >
        <Text kind="heading" id="txtTitle" style={styles.question}>
          {step.followup.text}
        </Text>
        <FollowUpControl key={step.index} followup={step.followup} onAnswer={setAnswer} />
        <Button
          automationId="Send"
          text={isLastQuestion(step.followup) ? localeStrings.sendResponse : localeStrings.nextCapsText}
          isDisabled={isDisabled}
          handlePress={send}
        />
      </ScrollView>
    </View>
  );
};

/**
 * In the style arrays of the fields, input follows inputBase and focusedFrame comes last, since
 * the later entry wins where two set the same property.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  /** Ends above the home tab, which rises out of the tab bar. */
  page: { padding: Margin.Medium, paddingBottom: Height.RaisedHome + Margin.Medium },
  hidden: { display: 'none' },
  question: { marginBottom: Margin.Medium, fontSize: FontSize.XLarge, textAlign: 'center' },
  input: {
    padding: Padding.Small,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: Colors.followUpInputBorderColor,
  },
  phone: { height: 48 },
  freeForm: { height: 70, textAlignVertical: 'top' },
  counter: { alignSelf: 'flex-end', marginTop: 4 },
  timeRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Padding.Regular,
    borderBottomWidth: 1,
    borderBottomColor: Colors.dividerGray,
  },
});
