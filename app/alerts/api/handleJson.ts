import { handleResponse } from '../../core/network/handleResponse';
import type { SuccessStep } from '../../core/network/HttpClient.types';
import { isForeignText } from './isForeignText';

/** What somebody else has answered counts as no reply. */
export const handleJson: SuccessStep = (reply) =>
  isForeignText(reply.data) ? undefined : handleResponse(reply);
