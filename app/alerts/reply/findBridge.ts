import { RespondType } from '../../core/config/RespondType';
import type { AlertResponse, AlertResponseOption } from '../types';

/** The conference that the given answers joined. The last answer that belongs to the alert decides. */
export const findBridge = (
  options: readonly AlertResponseOption[],
  answers: readonly Pick<AlertResponse, 'id'>[],
): AlertResponseOption | undefined => {
  const chosen = answers
    .map(({ id }) => options.find(({ optionHistoryId }) => optionHistoryId === id))
    .findLast(Boolean);
  return chosen?.optionType === RespondType.CallBridge ? chosen : undefined;
};
