import {
  type AlertFollowUp,
  type AlertResponse,
  type AlertResponseOption,
  type ChosenResponse,
  FollowupType,
} from '../types';

/** The answer to one question, while it is made: a picked option, or what was typed. */
export type FollowUpAnswer = { option: AlertResponseOption } | { text: string };

/** One question of the answer in the making, with all that was answered before it. */
export interface FollowUpStep {
  followup: AlertFollowUp;
  /** The place of its answer in the lists; 0 holds the option that the questions belong to. */
  index: number;
  chosenResponses: ChosenResponse[];
  responses: AlertResponse[];
}

const next = ({ followup }: FollowUpStep, answer: FollowUpAnswer) =>
  'option' in answer ? answer.option.followup : followup.freeForm?.followup;

const describe = (answer: FollowUpAnswer): ChosenResponse =>
  'option' in answer
    ? { response: answer.option.index, freeForm: null }
    : { response: null, freeForm: answer.text };

/** Whether the button sends: before a pick, the first option speaks for all. */
export const isLastQuestion = ({ followupType, options, freeForm }: AlertFollowUp): boolean =>
  followupType === FollowupType.MultipleChoice ? !options?.[0]?.followup : !freeForm?.followup;

/** The lists with this answer in its place, and the question that comes after it. */
export const answerStep = (step: FollowUpStep, answer: FollowUpAnswer) => {
  const { followup, index, chosenResponses, responses } = step;
  const id = 'option' in answer ? answer.option.optionHistoryId : followup.freeForm?.optionHistoryId;
  const data = 'option' in answer ? null : answer.text;
  return {
    chosenResponses: [...chosenResponses.slice(0, index), describe(answer)],
    responses: [...responses.slice(0, index), ...(id === undefined ? [] : [{ id, data }])],
    next: next(step, answer),
  };
};
