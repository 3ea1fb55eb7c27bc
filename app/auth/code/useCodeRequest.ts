import { useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { useIsOffline } from '../../components/screen/OfflineBanner';

interface NoReply {
  kind: 'noReply';
}

/**
 * Has a code sent, and keeps what came of it until the person has read it. Nothing covers the page meanwhile: whoever
 * waits too long goes back.
 */
export const useCodeRequest = <Answer extends { kind: string }>(request: () => Promise<Answer | NoReply>) => {
  const isOffline = useIsOffline();
  const [answer, setAnswer] = useState<Answer | NoReply>();
  const [send, isBusy] = useSingleRun(async () =>
    setAnswer(isOffline ? { kind: 'noReply' } : await request()),
  );
  return { send, isBusy, answer, forgetAnswer: () => setAnswer(undefined) };
};
