import { log } from '../utils/log';
import type { RequestFailure } from './HttpClient';
import type { HttpReply, HttpRequest } from './HttpClient.types';

let count = 0;

const counterRequest = (): number => {
  count += 1;
  return count;
};

/** The message of a cancelled request goes on with its path, which can hold tokens and positions. */
const withoutPath = (message: string): string => message.split(' calling:')[0] ?? '';

/** The log lines of one request. */
export const loggerRequest = (number = counterRequest()) => ({
  number,
  reqLog: ({ method }: Pick<HttpRequest, 'method'>): void => log(`#${number}`, 'req', method),
  resLog: ({ status }: Pick<HttpReply, 'status'>): void => log(`#${number}`, 'res', status),
  errLog: ({ response, message }: Pick<RequestFailure, 'response' | 'message'>): void =>
    log(`#${number}`, 'res', ...(response ? [response.status] : []), withoutPath(message)),
});
