import type { ApiResult } from '../../core/network/ApiResult';
import { sleep } from '../../core/utils/sleep';

interface Outcome {
  success?: unknown;
}

interface Series {
  attempts: number;
  /** Milliseconds; each wait is longer by this much. */
  wait: number;
}

const readSuccess = (reply: ApiResult<Outcome> | undefined): unknown => {
  if (!reply?.data) throw new Error('No answer to the report');
  return reply.data.success;
};

/** Asks until the service reports success, and answers that or false. Without a reply it gives up and throws. */
export const repeatUntilSuccess = async (
  send: () => Promise<ApiResult<Outcome> | undefined>,
  { attempts, wait }: Series,
): Promise<unknown> => {
  for (let attempt = 1; attempt <= attempts; attempt += 1) {
    const success = readSuccess(await send());
    if (success) return success;
    await sleep(wait * (attempt + 1));
  }
  return false;
};
