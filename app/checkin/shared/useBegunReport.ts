import { useEffect, useState } from 'react';

import { isolate } from '../../core/utils/isolate';
import { localeStrings } from '../../localization/localeStrings';
import { forgetOwnDraft, nameDraft } from '../incidents/keptDraft';

/** The report that somebody hasn't finished: it waits for them, enciphered, unless they discard it. */
export const useBegunReport = (): { text: string; discard: () => void } | undefined => {
  const [title, setTitle] = useState<string>();
  useEffect(() => void nameDraft().then(setTitle), []);
  if (title === undefined) return undefined;
  const { newSentrelHeaderTitle, waitsForSignInText } = localeStrings;
  return {
    text: `${newSentrelHeaderTitle}:\n${isolate(title)}\n${waitsForSignInText}`,
    discard: () => {
      setTitle(undefined);
      void forgetOwnDraft();
    },
  };
};
