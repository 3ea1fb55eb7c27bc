import type { AlertAnswer, AlertDetailRecord } from '../types';
import { listEntries } from './listEntries';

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
