/** Shorter than this nobody reads anything. */
const readingMs = 900;

/** What a person can read at one place of the screen. */
export interface Words {
  kind: 'dialog' | 'toast' | 'alarm' | 'report' | 'reply' | 'event' | 'refusal' | 'allClear' | 'noEvents';
  title?: string;
  /** The title of the alert that it belongs to. */
  alert?: string;
  text: string;
  lines?: string[];
}

export interface Sight extends Words {
  /** Who is signed in, or was last. */
  account: string;
  since: number;
  until?: number;
}

export interface Press {
  /** Who is signed in, or was last. */
  account: string;
  isSignedIn: boolean;
  id: string;
  text: string;
  at: number;
  /** Since the tap before. */
  pauseMs: number;
  /** The title of the incident report on the screen. */
  report: string;
  alert: string;
  /** What the button belonged to. */
  dialog?: Words;
}

/** A text that counts seconds down stays the same to its reader. */
const keyOf = ({ kind, title, alert, text, lines }: Words): string =>
  JSON.stringify([kind, title, alert, text, lines]).replace(/\d+ Seconds?/g, '');

const isUp = ({ until }: Sight): boolean => until === undefined;

const lastedMs = ({ since, until = Date.now() }: Sight): number => until - since;

export const isRead = (sight: Sight): boolean => lastedMs(sight) >= readingMs;

const describe = ({ kind, title, alert, text, lines = [] }: Words): string => {
  const words = [title, alert, text, ...lines].filter(Boolean).join(' · ').replace(/\s+/g, ' ');
  return kind === 'toast' ? `${words} (toast)` : words;
};

const describeSight = (sight: Sight): string =>
  `    ${isRead(sight) ? 'reads' : 'misses'} "${describe(sight)}" for ${(lastedMs(sight) / 1000).toFixed(1)} s`;

/** What the people at a phone have read, pressed and gone through, with its times. */
export const createDiary = () => {
  const begun = Date.now();
  const sights: Sight[] = [];
  const presses: Press[] = [];
  const notes: { at: number; text: string }[] = [];
  const owners = [{ account: '', since: 0 }];
  let account = '';
  const note = (text: string): void => void notes.push({ at: Date.now(), text });
  return {
    begun,
    presses,
    sights,
    note,
    /** From now on it is theirs. What is on the screen counts anew for them. */
    turnTo: (next: string, at: number): void => {
      if (next === account) return;
      account = next;
      owners.push({ account, since: at });
      note(`signed in: ${next}`);
      const news = sights.filter(isUp).map((sight) => ({ ...sight, account, since: at }));
      for (const sight of sights) sight.until ??= at;
      sights.push(...news);
    },
    see: (seen: Words[], at = Date.now()): void => {
      const keys = new Set(seen.map(keyOf));
      for (const sight of sights.filter(isUp)) if (!keys.delete(keyOf(sight))) sight.until = at;
      const news = seen.filter((words) => keys.has(keyOf(words)));
      sights.push(...news.map((words) => ({ ...words, account, since: at })));
    },
    /** A button puts its dialog away. The same words may come back at once, and are news then. */
    press: (pressed: Omit<Press, 'account'>): void => {
      presses.push({ ...pressed, account });
      if (!pressed.dialog) return;
      for (const sight of sights) if (sight.kind === 'dialog') sight.until ??= pressed.at;
    },
    account: (): string => account,
    /** Who was signed in then, or had been last. */
    accountAt: (time: number): string => owners.findLast(({ since }) => since <= time)?.account ?? '',
    /** What is on the screen now. */
    now: (kind: Words['kind']): Sight | undefined =>
      sights.find((sight) => sight.kind === kind && isUp(sight)),
    /** Everything in its order, a line each. */
    print: (): string =>
      [
        ...notes,
        ...presses.map(({ at, text, id }) => ({ at, text: `  presses ${text || id}` })),
        ...sights.map((sight) => ({ at: sight.since, text: describeSight(sight) })),
      ]
        .sort((one, other) => one.at - other.at)
        .map(({ at, text }) => `${((at - begun) / 1000).toFixed(1).padStart(6)} ${text}`)
        .join('\n'),
  };
};
