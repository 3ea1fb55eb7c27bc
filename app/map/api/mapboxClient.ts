import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { HttpClient } from '../../core/network/HttpClient';
import type { ApiResult } from '../../core/network/HttpClient.types';

const pauseMs = 500;
const mostTries = 3;

const wait = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));

/** Asks again, each time a little later, while the service has too much to do. */
export const handleTooManyRequests = async <Data>(
  request: () => Promise<ApiResult<Data> | undefined>,
  isWanted: () => boolean,
): Promise<ApiResult<Data> | undefined> => {
  for (let tries = 1; ; tries += 1) {
    const reply = await request();
    const isBusy = reply?.status === HttpStatusCode.TOO_MANY_REQUEST;
    if (!isBusy || tries === mostTries) return reply;
    await wait(tries * pauseMs);
    if (!isWanted()) return undefined;
  }
};

/** Outside services: nothing of the person goes there. */
export const mapboxClient = (baseUrl: string) => new HttpClient(baseUrl, { tokenType: 'none' });
