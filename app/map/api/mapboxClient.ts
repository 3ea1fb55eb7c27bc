import { HttpClient } from '../../core/network/HttpClient';
import type { Reply } from '../../core/network/judgeReply';
import { sleep } from '../../core/utils/withTimeout';

const pauseMs = 500;
const mostTries = 3;

/** Asks again, each time a little later, while the service has too much to do. */
export const handleTooManyRequests = async <Data>(
  request: () => Promise<Reply<Data>>,
  isWanted: () => boolean,
): Promise<Reply<Data>> => {
  for (let tries = 1; ; tries += 1) {
    const reply = await request();
    const isBusy = reply.fate === 'refused' && reply.reason === 'notNow';
    if (!isBusy || tries === mostTries) return reply;
    await sleep(tries * pauseMs);
    if (!isWanted()) return { fate: 'unknown' };
  }
};

/** Outside services: nothing of the person goes there. */
export const mapboxClient = (baseUrl: string, timeoutMs?: number) =>
  new HttpClient(baseUrl, { tokenType: 'none', timeoutMs });
