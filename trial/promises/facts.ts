import type { AccountRecord } from '../../services/control/describeAccounts';
import { isRead, type Press, type Sight, type Words } from '../diary';
import type { Kind, Passage } from '../network';
import type { World } from '../world';

/** What the application shows of an account when all is over. */
export interface View {
  isCheckedIn: boolean;
  saysNoEvents: boolean;
  isPanicking: boolean;
  hasTimer: boolean;
  /** By the title of the alert: what its button says. */
  replies: Record<string, string>;
}

/** All that is known of one account. */
export interface Facts extends Pick<World, 'memory' | 'events'> {
  account: string;
  presses: Press[];
  sights: Sight[];
  held: AccountRecord;
  /** Nothing when somebody else has the phone now. */
  view?: View;
  /** Those of the account. */
  requests: Passage[];
  places: World['phone']['places'];
  turns: World['phone']['turns'];
  clock(at: number): string;
}

/** So long news may take, once nothing stands in their way. */
export const newsMs = 10_000;

/** Returns the sentences that tell how a promise was broken. */
export type Promised = (facts: Facts) => string[];

export const listRead = ({ sights }: Facts, kind: Words['kind']): Sight[] =>
  sights.filter((sight) => sight.kind === kind && isRead(sight));

/** What a dialog tells of. Several things have a mark each. */
export const linesOf = (dialog?: Words): string[] =>
  (dialog?.lines ?? []).map((line) => line.replace(/^[✓✗?] /, ''));

const failure = /^Not (sent|confirmed):?$/;

/** "Not sent", or a question before the sign-out that says so. */
export const isFailure = ({ title = '', lines = [] }: Words): boolean =>
  [title, ...lines].some((line) => failure.test(line));

/** Whether the person has read after that moment that this was not sent, or that nobody knows. */
export const hasReadOf = (facts: Facts, what: string, since: number): boolean =>
  listRead(facts, 'dialog').some(
    (dialog) => isFailure(dialog) && dialog.since >= since && linesOf(dialog).includes(what),
  );

/** The presses that send this: the first one, and every TRY AGAIN below its name. */
export const pressesFor = ({ presses }: Facts, what: string, isFirst: (press: Press) => boolean): Press[] =>
  presses.filter(
    (press) => isFirst(press) || (press.id === 'btnSendAgain' && linesOf(press.dialog).includes(what)),
  );

interface Taken extends Passage {
  takenAt: number;
}

/** What the services have taken of a kind, in the order in which it arrived. */
export const listTaken = ({ requests }: Facts, wanted: Kind): Taken[] =>
  requests
    .filter((passage): passage is Taken => passage.kind === wanted && passage.status === 200)
    .sort((one, other) => one.takenAt - other.takenAt);
