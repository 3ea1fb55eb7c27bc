import type {
  AlertAnswer,
  AlertDetailRecord,
  AlertFollowUp,
  AlertResponse,
  AlertResponseOption,
  ChosenResponse,
} from '../types';

interface Question {
  options?: readonly AlertResponseOption[] | null;
  freeForm?: AlertFollowUp['freeForm'];
}

interface Entry {
  id: AlertResponse['id'] | undefined;
  /** What was typed; a pick has no text of its own. */
  text?: string;
}

const entryOf = ({ options, freeForm }: Question, chosen: ChosenResponse): [Entry, Question] => {
  if (freeForm)
    return [{ id: freeForm.optionHistoryId, text: chosen.freeForm ?? '' }, freeForm.followup ?? {}];
  const option = options?.find(({ index }) => index === chosen.response);
  return [{ id: option?.optionHistoryId }, option?.followup ?? {}];
};

/** The answer as the alert lists it: an entry for each question, in their order. */
const listEntries = (options: Question['options'], chosen: readonly ChosenResponse[]): Entry[] => {
  let question: Question = { options };
  return chosen.map((each) => {
    const [entry, next] = entryOf(question, each);
    question = next;
    return entry;
  });
};

/**
 * Whether the service has this very answer: its choices, numbers, texts and times. Undefined when it only says that
 * it has one.
 */
export const holdsAnswer = (
  { responded, responses, options }: AlertDetailRecord,
  { chosenResponses }: Pick<AlertAnswer, 'chosenResponses'>,
): boolean | undefined => {
  if (!responded) return false;
  if (!responses?.length) return undefined;
  const entries = listEntries(options, chosenResponses);
  return (
    entries.length === responses.length &&
    entries.every(({ id, text }, place) => {
      const held = responses[place];
      return String(held?.id) === String(id) && (text === undefined || held?.data === text);
    })
  );
};
