import { useState } from 'react';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { useSurvival } from '../../core/navigation/useSurvival';
import type { LookUpAnswer } from '../region/lookUpInRegions';

interface Screen {
  navigation: ScreenNavigation;
  typed?: string;
}

interface Options {
  /** Of the last sign-in: it stands in the field until the person types. */
  lastText: string;
  /** Brings a typed text into the form in which it is known. */
  clean: (text: string) => string;
  lookUp: (text: string) => Promise<LookUpAnswer | undefined>;
}

/**
 * What is typed on a first page of the sign-in, and how the search for it went. An answer belongs to the text that was
 * looked up: with the next letter it is forgotten.
 */
export const useCodeForm = (screen: Screen, { lastText, clean, lookUp }: Options) => {
  const [typed, setTyped] = useState(screen.typed);
  useSurvival(screen, { typed });
  const [answer, setAnswer] = useState<LookUpAnswer>();
  const text = typed ?? lastText;
  const change = (next: string): void => {
    setTyped(next);
    setAnswer(undefined);
  };
  const submit = async (): Promise<void> => {
    const wanted = clean(text);
    if (!wanted) return;
    change(wanted);
    setAnswer(await lookUp(wanted).catch((): LookUpAnswer => 'failed'));
  };
  const [submitOnce, isBusy] = useSingleRun(submit);
  return {
    text,
    change,
    submit: submitOnce,
    canSubmit: clean(text) !== '' && answer !== 'unknown',
    isBusy,
    answer,
    forgetAnswer: () => setAnswer(undefined),
  };
};
