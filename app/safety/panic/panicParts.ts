import { noteSent } from '../../core/sent/keepSent';
import type { Fate, Sent, SentPart } from '../../core/sent/types';
import type { AppThunk, RootState } from '../../core/store/types';
import { localeStrings } from '../../localization/localeStrings';

/** A panic as it is noted now. Nothing when its person is no longer signed in. */
export const findPanic = ({ sentReducer }: RootState, id: string): Sent<'panic'> | undefined =>
  sentReducer.mine.find((sent): sent is Sent<'panic'> => sent.id === id);

/** The first part of a panic; a message to each contact follows. */
export const declaredPart = (fate: Fate): SentPart => ({ what: localeStrings.notSafeText, fate });

/** Notes what has become of a part. What has arrived stays so, whichever of two tries has heard it. */
export const notePart = (id: string, index: number, found: Omit<SentPart, 'what'>): AppThunk<Promise<void>> =>
  noteSent<'panic'>(id, ({ parts = [] }) => ({
    parts: parts.map((part, at) =>
      at === index && part.fate !== 'taken' ? { what: part.what, ...found } : part,
    ),
  }));
