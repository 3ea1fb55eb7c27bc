// What the application promises to a person. Each gives the sentences that tell how it was broken.
import type { Diary, Press, Words } from './diary';
import type { Kind, Network, Passage } from './network';
import type { Phone, Place } from './phone';
import type { Held } from './services';
import type { World } from './world';

/** All that is known when a run is over. */
export interface Facts
  extends Pick<World, 'network' | 'memory' | 'events'>, Pick<Phone, 'places' | 'errors'> {
  diary: Diary;
  held: Held;
  home: { isCheckedIn: boolean; saysNoEvents: boolean };
  /** By the title of the alert: what its button says. */
  shownReplies: Record<string, string>;
  /** Where there was no way on. */
  stuck: string[];
  clock(at: number): string;
}

const sosLine = 'Emergency SOS';
const isFailure = ({ title = '' }: Words): boolean => /^Not (sent|confirmed)$/.test(title);

/** What a dialog tells of. Several things have a mark each. */
const linesOf = (dialog?: Words): string[] =>
  (dialog?.lines ?? []).map((line) => line.replace(/^[✓✗?] /, ''));

/** Whether the person has read after that moment that this was not sent, or that nobody knows. */
const hasReadOf = ({ diary }: Facts, what: string, since: number): boolean =>
  diary
    .read('dialog')
    .some((dialog) => isFailure(dialog) && dialog.since >= since && linesOf(dialog).includes(what));

/** The presses that send this: the first one, and every TRY AGAIN below its name. */
const pressesFor = ({ diary }: Facts, what: string, isFirst: (press: Press) => boolean): Press[] =>
  diary.presses.filter(
    (press) => isFirst(press) || (press.id === 'btnSendAgain' && linesOf(press.dialog).includes(what)),
  );

const sosPresses = (run: Facts): Press[] =>
  pressesFor(run, sosLine, ({ id }) => id === 'btnSOSSendAlertOnly');

const isAt = (places: Place[], content: Passage['content']): boolean =>
  places.some((place) => place.latitude === content?.latitude && place.longitude === content.longitude);

interface Taken extends Passage {
  takenAt: number;
}

/** What the services have taken of a kind, in the order in which it arrived. */
const listTaken = ({ network }: { network: Pick<Network, 'requests'> }, wanted: Kind): Taken[] =>
  network.requests
    .filter((passage): passage is Taken => passage.kind === wanted && passage.status === 200)
    .sort((one, other) => one.takenAt - other.takenAt);

/** One that is sent while an earlier try is still on its way can't be helped: nobody knows then that it will arrive. */
const isNeedless = ({ at, content }: Taken, _place: number, all: Taken[]): boolean =>
  all.some((other) => other.content?.title === content?.title && other.takenAt + 1000 < at);

/** Without a network the question stays up and says so: nothing has gone out. */
const isHeldUp = ({ diary }: Facts, { at, dialog }: Press): boolean =>
  diary.sights.some(
    ({ title, text, since }) =>
      title === dialog?.title && /connect to a network/.test(text) && since >= at && since < at + 1000,
  );

interface Given {
  alert: string;
  last: { at: number; text: string };
  held?: string;
}

/** The last answer that the person gave to each alert, and the one that the services have. */
const givenAnswers = (run: Facts): Given[] =>
  Object.entries(run.held.answers).flatMap(([alert, held]) => {
    const given = run.diary.presses.flatMap((press) => {
      const { id, at, dialog } = press;
      if (id === 'btnConfirm' && press.alert === alert)
        return isHeldUp(run, press) ? [] : { at, text: dialog?.lines?.[0] ?? '' };
      const line = id === 'btnSendAgain' && linesOf(dialog).find((each) => each.endsWith(` (${alert})`));
      return line ? { at, text: line.replace(` (${alert})`, '') } : [];
    });
    const last = given.at(-1);
    return last ? { alert, last, held } : [];
  });

const lostAlarms = (run: Facts): string[] =>
  sosPresses(run)
    .filter(
      ({ at }) => !listTaken(run, 'sos').some(({ takenAt }) => takenAt >= at) && !hasReadOf(run, sosLine, at),
    )
    .map(({ at }) => `the SOS of ${run.clock(at)} has not arrived, and nobody has told`);

const lostAnswers = (run: Facts): string[] =>
  givenAnswers(run)
    .filter(
      ({ alert, last, held }) => held !== last.text && !hasReadOf(run, `${last.text} (${alert})`, last.at),
    )
    .map(
      ({ alert, last, held }) =>
        `"${last.text}" to ${alert} of ${run.clock(last.at)}: the service has "${held}", and nobody has told`,
    );

const lostReports = (run: Facts): string[] =>
  run.memory.reports.flatMap(({ title, photos }) => {
    const last = pressesFor(run, title, ({ id, report }) => id === 'btnSEND' && report === title).at(-1);
    if (!last || hasReadOf(run, title, last.at)) return [];
    const held = run.held.reports.filter((report) => report.title === title).map((report) => report.photos);
    if (held.length === 0) return `the report ${title} has not arrived, and nobody has told`;
    const isToldGone = run.diary
      .read('dialog')
      .some(
        ({ text, lines = [] }) => /File Unavailable/.test(text) && lines.some((line) => line.endsWith(title)),
      );
    return Math.max(...held) < photos && !isToldGone
      ? `${title} has ${held.join()} of ${photos} photos, and nobody has told`
      : [];
  });

const needlessAlarms = (run: Facts): string[] => {
  const alarms = listTaken(run, 'sos');
  // The phone has found itself late: its position follows the rough place that went out first.
  const isFollowUp = ({ content }: Taken, at: number): boolean =>
    at > 0 && isAt(run.places, content) && !isAt(run.places, alarms[at - 1]?.content);
  const raised = alarms.filter((alarm, at) => !isFollowUp(alarm, at)).length;
  const pressed = sosPresses(run).length;
  return raised > pressed ? [`${raised} alarms for ${pressed} presses`] : [];
};

interface Moment {
  at: number;
  kind: 'press' | 'sent' | 'failed';
}

/** When the person called for help, and when they read what has become of it. */
const listSosMoments = (run: Facts): Moment[] =>
  [
    ...sosPresses(run).map(({ at }) => ({ at, kind: 'press' as const })),
    ...[...run.diary.read('toast'), ...run.diary.read('alarm')]
      .filter(({ text }) => /^SOS Alert Sent$/i.test(text))
      .map(({ since }) => ({ at: since, kind: 'sent' as const })),
    ...run.diary
      .read('dialog')
      .filter((dialog) => isFailure(dialog) && linesOf(dialog).includes(sosLine))
      .map(({ since }) => ({ at: since, kind: 'failed' as const })),
  ].sort((one, other) => one.at - other.at);

const falseComfort = (run: Facts): string[] => {
  // The first press since the person has last read what became of one.
  let open: number | undefined;
  let last = 0;
  return listSosMoments(run).flatMap(({ at, kind }) => {
    if (kind === 'press') {
      open ??= at;
      return [];
    }
    last = open ?? last;
    open = undefined;
    const hasArrived = listTaken(run, 'sos').some(({ takenAt }) => takenAt >= last && takenAt <= at + 500);
    return kind === 'sent' && !hasArrived
      ? `at ${run.clock(at)} it says so, and no SOS has arrived since ${run.clock(last)}`
      : [];
  });
};

export const promises: Record<string, (run: Facts) => string[]> = {
  'whatever was sent has arrived, or the person has read that it has not': (run) => [
    ...lostAlarms(run),
    ...lostAnswers(run),
    ...lostReports(run),
  ],
  'where the alert says that the reply is submitted, the service has the last one': (run) =>
    givenAnswers(run)
      .filter(({ alert, last, held }) => run.shownReplies[alert] === 'REPLY SUBMITTED' && held !== last.text)
      .map(
        ({ alert, last, held }) =>
          `${alert} says REPLY SUBMITTED; last given was "${last.text}", the service has "${held}"`,
      ),
  'no report exists twice, and each photo once': (run) => [
    ...listTaken(run, 'report')
      .filter(isNeedless)
      .map(({ content, at }) => `${content?.title} was created again at ${run.clock(at)}`),
    ...run.memory.reports
      .filter(({ title, photos }) =>
        run.held.reports.some((report) => report.title === title && report.photos > photos),
      )
      .map(({ title, photos }) => `${title} has more than its ${photos} photos`),
  ],
  'there are no more alarms than the person has raised': needlessAlarms,
  'who reads "SOS Alert Sent" has raised an alarm': falseComfort,
  'home tells how things are': ({ home, held, events }) => [
    ...(home.isCheckedIn === held.isCheckedIn
      ? []
      : [`checked in: home says ${home.isCheckedIn}, the service ${held.isCheckedIn}`]),
    ...(home.saysNoEvents && events.length > 0 ? ['home says that there are no active events'] : []),
  ],
  'no error, and a way on from every screen': ({ errors, stuck }) => [...errors, ...stuck],
};
