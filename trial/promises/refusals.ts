import { alerts, communityAlerts } from '../acts';
import type { Sight } from '../diary';
import type { Kind, Passage } from '../network';
import { type Facts, listRead, type Promised } from './facts';

const kinds: [RegExp, Kind][] = [
  [/^Emergency SOS$/, 'sos'],
  [/^START TIMER$/, 'startTimer'],
  [/^STOP TIMER$/, 'stopTimer'],
  [/^Check In: /, 'checkIn'],
  [/^CHECK OUT: /, 'checkOut'],
  [/^(I AM SAFE|NOT SAFE, NEED ASSISTANCE)$/, 'safety'],
];

/** Whether a request has carried what the person knows by these words. */
const isAbout =
  (what: string) =>
  ({ kind, about }: Passage): boolean => {
    const [, wanted] = kinds.find(([words]) => words.test(what)) ?? [];
    const alert = [...alerts, ...communityAlerts].find(({ title }) => what.endsWith(` (${title})`));
    if (wanted) return kind === wanted;
    return alert ? kind === 'answer' && about === alert.id : kind === 'report' && about === what;
  };

/** A call for help that waits is tried again and again below these words: they hold until the phone hears of it. */
const waits = 'It waits on this phone';

const hasTaken = ({ requests, presses }: Facts, what: string, { since, text }: Sight): boolean => {
  // The same may have been sent before, and taken.
  const pressedAt = presses.findLast(({ at }) => at < since)?.at ?? 0;
  const isMeant = ({ at }: Passage): boolean => at >= pressedAt && at < since;
  const last = requests.filter(isAbout(what)).findLast(isMeant);
  const knownAt = text.includes(waits) ? last?.endedAt : last?.takenAt;
  return Number(last?.status) < 300 && Number(knownAt) < since;
};

/** "Not sent" is certain: one of the lines below it, or the only one. */
export const falseRefusals: Promised = (facts) =>
  listRead(facts, 'dialog')
    .filter(({ title }) => title === 'Not sent')
    .flatMap((sight) => {
      const { lines = [], since } = sight;
      const failed = lines.length > 1 ? lines.filter((line) => line.startsWith('✗ ')) : lines;
      return failed
        .map((line) => line.replace(/^✗ /, ''))
        .filter((what) => hasTaken(facts, what, sight))
        .map(
          (what) => `at ${facts.clock(since)} it says that "${what}" was not sent, and the service has it`,
        );
    });
