/*
 * Picks the input for a follow-up question: radio buttons for multiple choice, otherwise a time,
 * phone or text field according to the free form. The fields keep no answer themselves but report
 * each change through onAnswer, and the owner holds the result.
 */
import { useState } from 'react';
import { Text, TextInput, View } from 'react-native';

import { inputBase } from '../../components/common/inputBase';
import { RadioButtonGroup } from '../../components/common/RadioButtonGroup';
import { IsValidFollowUpPhone } from '../../components/forms/inputValidators';
import { testProperties } from '../../components/styles/testProperties';
import { Constants } from '../../core/config/Constants';
import { FollowupType } from '../../core/config/FollowupType';
import { KeyboardType } from '../../core/config/KeyboardType';
import { localeStrings } from '../../localization/localeStrings';
import { FreeFormType } from '../shared/FreeFormType';
import { alertResponseFollowUpStyle as styles } from '../styles/alertResponseFollowUpStyle';
import type { AlertFollowUp } from '../types';
import type { FollowUpAnswer } from './FollowUpAnswer';
import { FollowUpTime } from './FollowUpTime';

interface ControlProps {
  /**
   * Undefined means that the input is no answer at present and withdraws the one reported before.
   */
  onAnswer: (answer: FollowUpAnswer | undefined) => void;
}

/**
 * Checks the whole text at each change, so a number that was accepted is withdrawn when an edit
 * makes it invalid.
 */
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
    // Emptying the field takes the answer back; any other text is reported just as it was typed.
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

/**
 * Maps the kind of free form to its field. A new kind needs an entry here, or its question shows
 * nothing to fill in.
 */
const typedControls = {
  [FreeFormType.Time]: FollowUpTime,
  [FreeFormType.Phone]: PhoneControl,
  [FreeFormType.Freeform]: TextControl,
};

interface Props extends ControlProps {
  followup: AlertFollowUp;
}

/** What takes the answer to a question of its kind. */
export const FollowUpControl = ({ followup, onAnswer }: Props) => {
  const { followupType, options, freeForm } = followup;
  if (followupType === FollowupType.MultipleChoice)
    return (
      <RadioButtonGroup
        automationId="MultiChoice"
        options={(options ?? []).map((option) => ({ ...option, key: String(option.optionHistoryId) }))}
        onSelected={(option) => onAnswer({ option })}
      />
    );
  // Without a free form the view stays empty and onAnswer is not called, so the owner must cope
  // with a question that gets no answer.
  const Control = freeForm && typedControls[freeForm.freeFormType];
  return <View>{Control && <Control onAnswer={onAnswer} />}</View>;
};
