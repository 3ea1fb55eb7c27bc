import type { AppThunk } from '../store/types';

/**
 * What each kind needs to go on, also after the end of the application: `declare module` in the area's types fills it in,
 * for example `interface SentContent { checkIn: Stay }`.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface SentContent {}

export type SentKind = keyof SentContent;

/** What is known of the arrival of something that was sent. "unknown": it may have arrived, or arrive yet. */
export type Fate = 'underWay' | 'taken' | 'refused' | 'unknown';

/**
 * What the phone does next with something that was sent, without the person. While it is under way: what the next start does
 * when the application is closed meanwhile.
 */
export type Next =
  /** Surely nobody has it. It goes out as soon as it can. */
  | 'send'
  /** It may have arrived. The area finds out. */
  | 'ask'
  /** It has arrived, and the rest follows: a better place, a look at older answers. */
  | 'follow';

/** One part of something that goes out in several. */
export interface SentPart {
  what: string;
  fate: Fate;
  next?: Next;
  /** In place of the usual words about a failure. */
  reason?: string;
}

/** What an area finds out about something that was sent. */
interface Findings {
  fate: Fate;
  /** Nothing: it is up to the person. */
  next?: Next;
  /** In place of the usual words about a failure. */
  reason?: string;
  /** Another try can't succeed. */
  isFinal?: boolean;
  parts?: readonly SentPart[];
}

interface SentFacts extends Findings {
  id: string;
  /** Whose it is: nobody else sends it or reads of it. */
  accountId: string;
  /** The last press. */
  sentAt: number;
  /** The first press: what is tried again may have arrived since then. */
  triedSince: number;
  /** When its last request began; absent while surely nobody has got it, or a part of it. */
  leftAt?: number;
  /** For so long after the last press the phone goes on by itself. Then the person is asked. */
  lastsMs: number;
  /** How often in a row the phone has taken the same step: the pauses grow with it. */
  tries: number;
  /**
   * How many requests since the last press may have arrived. What was refused, or has stayed on the phone, doesn't count: an
   * SOS must not be given up over a bad network.
   */
  unanswered?: number;
  arrivedAt?: number;
  /** As the person knows it. */
  what: string;
  /** The newest of one subject counts. The older ones are no longer told of. */
  subject: string;
  /** Paths of the files that go out with it. They stay on the phone until they have arrived, or nobody wants them any more. */
  files?: readonly string[];
  /** The person knows of its fate, or has sent something newer. */
  isRead?: boolean;
  /** Something newer of the same subject counts. This one is only looked after, lest it arrive later than that. */
  isReplaced?: boolean;
  /** The person counts on it: they hear at once that it was cut off, has failed or has arrived after all. */
  isUrgent?: boolean;
}

export type Sent<Kind extends SentKind = SentKind> = {
  [Each in Kind]: SentFacts & { kind: Each; content: SentContent[Each] };
}[Kind];

export type Outcome<Kind extends SentKind = SentKind> = Findings & {
  fate: Exclude<Fate, 'underWay'>;
  /** The screen that the person looks at says it by itself. */
  isRead?: boolean;
  content?: SentContent[Kind];
};

type Step<Kind extends SentKind> = (sent: Sent<Kind>) => AppThunk<Promise<Outcome<Kind>>>;

/** How an area sends its kind: a step for each `Next`. One that throws has found out nothing. */
export interface SentWork<Kind extends SentKind = SentKind> {
  /** Sends it, for the first time or again. Right before the request comes `beginRequest`. */
  send: Step<Kind>;
  /** Finds out whether it has arrived; "refused": it isn't there. What does no harm twice is sent again instead. */
  ask?: Step<Kind>;
  follow?: Step<Kind>;
  /** In place of the others, for one that something newer has replaced, lest it arrive later than that. */
  watch?: Step<Kind>;
}

/** An area's ways to send, by kind. The code comes when something is sent. */
export type SentKinds = { readonly [Kind in SentKind]?: () => Promise<SentWork<Kind>> };
