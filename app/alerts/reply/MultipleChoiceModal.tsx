/*
 * Offers the options of the current question as a list in a dialog and submits the one that is
 * picked. The open flag comes from the alert detail state and the question from the reply state;
 * without a question the list is empty. There is no submit button, because the pick itself is the
 * answer.
 */
import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import type { AlertResponseOption } from '../types';
import { cancelOption } from './cancelOption';
import { onPressFollowUpSubmit } from './onPressFollowUpSubmit';
import { ReplyDialog } from './ReplyDialog';
import { ResponseList } from './ResponseList';

export const MultipleChoiceModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.alertDetailReducer.isMultiChoiceModalVisible);
  const question = useAppSelector((state) => state.replyReducer.question);
  // The answer carries the option's index rather than its text. The option's own followup goes
  // along as the next step, so two options can lead to different questions.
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
