import { useState } from 'react';
import { View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { formatMilitaryTime } from '../../core/utils/shownTimes';
import { localeStrings } from '../../localization/localeStrings';
import { cancelOption } from './cancelOption';
import { leaveReply } from './leaveReply';
import { ReplyDialog } from './ReplyDialog';
import { SubmitButton } from './SubmitButton';
import { TimeWheel } from './TimeWheel';
import { useTypedAnswer } from './useTypedAnswer';

/** Shows the present time first, so that a wheel left alone answers what it shows. */
const TimeAnswer = () => {
  const [now] = useState(() => formatMilitaryTime(new Date()));
  const { text, hasNext, type, submit } = useTypedAnswer(now);
  return (
    <>
      <View {...testProperties('conTimeSelector', true)}>
        <TimeWheel value={text} onChange={type} />
      </View>
      <SubmitButton hasNext={hasNext} onPress={submit} />
    </>
  );
};

export const TimeInputModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isTimeEntryModalVisible);
  const question = useAppSelector((state) => state.replyReducer.question?.text);
  return (
    <ReplyDialog
      name="TimeInput"
      isOpen={isOpen}
      title={localeStrings.replyModalTitleText}
      question={question}
      questionLines={15}
      onPressBeside={() => dispatch(leaveReply())}
      onCancel={() => dispatch(cancelOption())}
    >
      <TimeAnswer />
    </ReplyDialog>
  );
};
