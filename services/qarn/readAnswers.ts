import type { AnswerOption, FollowUp, FreeForm, GivenAnswer } from '../store/types';

export interface ChosenResponse {
  response?: number;
  freeForm?: string | null;
}

type Question = Pick<FollowUp, 'options' | 'freeForm'> | null;

/** Follows the questions as they were answered; undefined when an answer doesn't fit or one is missing. */
export const readAnswers = (options: AnswerOption[], chosen: ChosenResponse[]): GivenAnswer[] | undefined => {
  const answers: GivenAnswer[] = [];
  let question: Question = { options, freeForm: null };
  for (const { response, freeForm } of chosen) {
    const entry: FreeForm | null | undefined = question?.freeForm;
    const option: AnswerOption | undefined = question?.options.find(({ index }) => index === response);
    if (entry && freeForm) answers.push({ id: entry.optionHistoryId, data: freeForm });
    else if (option) answers.push({ id: option.optionHistoryId, data: option.data });
    else return undefined;
    question = (entry ?? option)?.followup ?? null;
  }
  return question ? undefined : answers;
};
