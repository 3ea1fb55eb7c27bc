import { useEffect, useRef, useState } from 'react';

/** How long a page may take to arrive, and then to say a word. */
const arrivalMs = 20_000;
const answerMs = 5000;

/** Waits for a page, but not for ever. */
export const usePatience = () => {
  const [state, setState] = useState<'waiting' | 'there' | 'failed'>('waiting');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const giveUp = (): void => {
    clearTimeout(timer.current);
    setState('failed');
  };
  useEffect(() => {
    timer.current = setTimeout(() => setState('failed'), arrivalMs);
    return () => clearTimeout(timer.current);
  }, []);
  return {
    state,
    giveUp,
    /** Its files are there: now it has to answer. */
    onArrival: (): void => {
      if (state !== 'waiting') return;
      clearTimeout(timer.current);
      timer.current = setTimeout(giveUp, answerMs);
    },
    onAnswer: (): void => {
      clearTimeout(timer.current);
      // A phone also reports the end of a page that it couldn't load.
      setState((now) => (now === 'failed' ? now : 'there'));
    },
  };
};
