import type { HttpReply } from './HttpClient.types';

/** "former": the request carried another token than the present one, or one that is gone. */
export type RequestSession = 'present' | 'former' | 'none';

interface FailureFacts {
  /** The number of the request in the log. */
  number: number;
  response?: HttpReply;
  session: RequestSession;
}

/** A reply with an error status, or no reply at all. Carries no header and no token. */
export class RequestFailure extends Error {
  readonly number: number;
  readonly response: HttpReply | undefined;
  readonly session: RequestSession;

  constructor(message: string, { number, response, session }: FailureFacts) {
    super(message);
    this.name = 'RequestFailure';
    this.number = number;
    this.response = response;
    this.session = session;
  }
}
