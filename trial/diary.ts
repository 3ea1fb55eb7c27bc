/** Shorter than this nobody reads anything. */
const readingMs = 900;

/** What a person can read at one place of the screen. */
export interface Words {
  kind: 'dialog' | 'toast' | 'alarm' | 'report' | 'reply';
  title?: string;
  /** The title of the alert that it belongs to. */
  alert?: string;
  text: string;
  lines?: string[];
}

interface Sight extends Words {
  since: number;
  until?: number;
}

export interface Press {
  id: string;
  text: string;
  at: number;
  /** The title of the incident report on the screen. */
  report: string;
  alert: string;
  /** What the button belonged to. */
  dialog?: Words;
}

const keyOf = ({ kind, title, alert, text, lines }: Words): string =>
  JSON.stringify([kind, title, alert, text, lines]);

const isUp = ({ until }: Sight): boolean => until === undefined;

const lastedMs = ({ since, until = Date.now() }: Sight): number => until - since;

const describe = ({ kind, title, alert, text, lines = [] }: Words): string => {
  const words = [title, alert, text, ...lines].filter(Boolean).join(' · ').replace(/\s+/g, ' ');
  return kind === 'toast' ? `${words} (toast)` : words;
};

const describeSight = (sight: Sight): string => {
  const ms = lastedMs(sight);
  const verb = ms < readingMs ? 'misses' : 'reads';
  return `    ${verb} "${describe(sight)}" for ${(ms / 1000).toFixed(1)} s`;
};

/** What a person has read, pressed and gone through, with its times. */
export const createDiary = () => {
  const begun = Date.now();
  const sights: Sight[] = [];
  const presses: Press[] = [];
  const notes: { at: number; text: string }[] = [];
  return {
    begun,
    presses,
    sights,
    see: (seen: Words[], at = Date.now()): void => {
      const keys = new Set(seen.map(keyOf));
      for (const sight of sights.filter(isUp)) if (!keys.delete(keyOf(sight))) sight.until = at;
      const news = seen.filter((words) => keys.has(keyOf(words)));
      sights.push(...news.map((words) => ({ ...words, since: at })));
    },
    /** A button puts its dialog away. The same words may come back at once, and are news then. */
    press: (pressed: Press): void => {
      presses.push(pressed);
      if (!pressed.dialog) return;
      for (const sight of sights) if (sight.kind === 'dialog') sight.until ??= pressed.at;
    },
    note: (text: string): void => void notes.push({ at: Date.now(), text }),
    /** What was there long enough to be read. */
    read: (kind: Words['kind']): Sight[] =>
      sights.filter((sight) => sight.kind === kind && lastedMs(sight) >= readingMs),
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

export type Diary = ReturnType<typeof createDiary>;
