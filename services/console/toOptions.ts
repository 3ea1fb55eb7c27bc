import type { AnswerOption } from '../store/types';

/** Plain answers to choose from. */
export const toOptions = (alertId: string, texts: string[]): AnswerOption[] =>
  texts.map((text, at) => ({
    optionHistoryId: `${alertId}-${at + 1}`,
    text,
    index: at + 1,
    optionType: 0,
    data: null,
    followup: null,
  }));
