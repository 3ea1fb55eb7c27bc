import { useAppDispatch } from '../../core/store/useAppDispatch';
import { useAppSelector } from '../../core/store/useAppSelector';
import { onPressFollowUpSubmit } from './onPressFollowUpSubmit';
import { typeReply } from './replyReducer';

/** What the person types to the question asked last. It outlives the dialog, and belongs to that question alone. */
export const useTypedAnswer = (untouched = '') => {
  const dispatch = useAppDispatch();
  const question = useAppSelector((state) => state.replyReducer.question);
  const questionId = String(question?.freeForm?.optionHistoryId ?? question?.text);
  const text = useAppSelector((state) => state.replyReducer.typed[questionId]) ?? untouched;
  const next = question?.freeForm?.followup;
  return {
    question: question?.text,
    text,
    hasNext: Boolean(next),
    type: (value: string) => void dispatch(typeReply(questionId, value)),
    submit: () => dispatch(onPressFollowUpSubmit({ freeForm: text }, next)),
  };
};
