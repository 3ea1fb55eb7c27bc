import { formatClockTime } from '../../core/utils/dateTimeUtils';
import { dayjs } from '../../core/utils/dayjs';
import {
  type AlertFollowUp,
  type AlertResponse,
  type AlertResponseOption,
  type ChosenResponse,
  FreeFormType,
} from '../types';

interface Question {
  options?: readonly AlertResponseOption[] | null;
  freeForm?: AlertFollowUp['freeForm'];
}

interface Entry {
  id: AlertResponse['id'] | undefined;
  /** What was typed; a pick has no text of its own. */
  text?: string;
  /** As the person reads it. */
  shown: string;
}

const showTime = (text: string): string => {
  const [hour = 0, minute = 0] = text.split(':').map(Number);
  return formatClockTime(dayjs().hour(hour).minute(minute).toDate());
};

const entryOf = ({ options, freeForm }: Question, chosen: ChosenResponse): [Entry, Question] => {
  if (freeForm) {
    const text = chosen.freeForm ?? '';
    const shown = freeForm.freeFormType === FreeFormType.Time ? showTime(text) : text;
    return [{ id: freeForm.optionHistoryId, text, shown }, freeForm.followup ?? {}];
  }
  const option = options?.find(({ index }) => index === chosen.response);
  return [{ id: option?.optionHistoryId, shown: option?.text ?? '' }, option?.followup ?? {}];
};

/** An answer as the alert lists it: an entry for each question, in their order. */
export const listEntries = (
  options: Question['options'],
  chosen: readonly ChosenResponse[] = [],
): readonly Entry[] => {
  let question: Question = { options };
  return chosen.map((each) => {
    const [entry, next] = entryOf(question, each);
    question = next;
    return entry;
  });
};
