/*
 * Sends a request for a code and reduces the reply to one of four answers for the page to show,
 * with a loading flag while the request runs.
 */
import { useState } from 'react';

import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { LoginApiService } from '../api/LoginApiService';
import { useIsOffline } from '../kit/useIsOffline';
import { sessionExpiration } from '../shared/sessionExpiration';

export type CodeAnswer = 'sent' | 'tooManyTries' | 'failed' | 'offline';

const requestCode = async (address: string): Promise<CodeAnswer> => {
  const reply = await LoginApiService.requestVerificationCode(address);
  if (!reply) return 'offline';
  // The status alone isn't enough: a SUCCESS reply whose data lacks success falls through to
  // 'failed'.
  if (reply.status === HttpStatusCode.SUCCESS && reply.data?.success) return 'sent';
  // Nobody was signed in, so the person stays here.
  if (reply.status === HttpStatusCode.UNAUTHORIZED) sessionExpiration.setSessionExpiration(false);
  return reply.status === HttpStatusCode.TOO_MANY_REQUEST ? 'tooManyTries' : 'failed';
};

/** Has a code sent, and keeps what came of it until the person has read it. */
export const useRequestCode = () => {
  const isOffline = useIsOffline();
  const [isLoading, setIsLoading] = useState(false);
  const [answer, setAnswer] = useState<CodeAnswer>();
  const send = async (address: string): Promise<void> => {
    if (isOffline) return setAnswer('offline');
    setIsLoading(true);
    try {
      setAnswer(await requestCode(address));
    } finally {
      // Also runs when requestCode throws, so the page can't stay loading; the error still reaches
      // the caller of send.
      setIsLoading(false);
    }
  };
  return { isLoading, answer, send, forgetAnswer: () => setAnswer(undefined) };
};
