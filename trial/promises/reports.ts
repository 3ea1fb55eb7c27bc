/*
 * Follows written reports from the press that sends them to what the service holds, by title. The
 * person's own reports must arrive with their photos or be told as failed, must not be created
 * again without need, and must not turn up under another account. Every check reads the held photo
 * counts through photosOf.
 */
import type { Passage } from '../network';
import { type Facts, hasReadOf, listRead, listTaken, pressesFor, type Promised } from './facts';

const listOwn = ({ memory, account }: Facts) => memory.reports.filter((report) => report.account === account);

/**
 * One number for each held report of that title: [2, 1] means that it exists twice, with two
 * photos and one, and an empty list that it is not there.
 */
const photosOf = ({ held }: Facts, wanted: string): number[] =>
  held.reports.filter(({ title }) => title === wanted).map(({ photos }) => photos);

/** A photo that can't be read any more can't be sent either. */
const isToldGone = (facts: Facts, title: string): boolean =>
  listRead(facts, 'dialog').some(
    ({ text, lines = [] }) => /File Unavailable/.test(text) && lines.some((line) => line.endsWith(title)),
  );

/** "Photos 1/2: Smoke 3". */
const hasReadOfPhotos = (facts: Facts, title: string, photos: number, since: number): boolean =>
  Array.from({ length: photos }, (_, at) => `Photos ${at + 1}/${photos}: ${title}`).some((what) =>
    hasReadOf(facts, what, since),
  );

export const lostReports: Promised = (facts) =>
  listOwn(facts).flatMap(({ title, photos }) => {
    // The latest try counts, by SEND or by TRY AGAIN, so a failure read before it excuses nothing.
    const last = pressesFor(facts, title, ({ id, report }) => id === 'btnSEND' && report === title).at(-1);
    if (!last || hasReadOf(facts, title, last.at)) return [];
    const held = photosOf(facts, title);
    if (held.length === 0) return `the report ${title} has not arrived, and nobody has told`;
    // Reading that photos were not sent is an excuse only when somebody else has the phone now.
    // Otherwise only a photo that can't be read any more is one.
    const isKnown =
      isToldGone(facts, title) || (!facts.view && hasReadOfPhotos(facts, title, photos, last.at));
    // The fullest copy decides: [2, 1] of 3 photos is a loss, [3, 1] is not. The early return
    // above keeps Math.max from an empty list.
    return Math.max(...held) < photos && !isKnown
      ? `${title} has ${held.join()} of ${photos} photos, and nobody has told`
      : [];
  });

/** One that is sent while an earlier try is still on its way can't be helped: nobody knows then that it will arrive. */
const isNeedless = ({ at, about }: Passage, _place: number, all: Passage[]): boolean =>
  all.some((other) => other.about === about && Number(other.takenAt) + 1000 < at);

/**
 * A second try is needless if it began more than a second after another was taken: with one taken
 * at 5,000, a try at 6,001 counts and one at 6,000 doesn't.
 */
export const needlessReports: Promised = (facts) => [
  ...listTaken(facts, 'report')
    .filter(
      (passage, at, all) => photosOf(facts, passage.about ?? '').length > 0 && isNeedless(passage, at, all),
    )

    .map(({ about, at }) => `${about} was created again at ${facts.clock(at)}`),
  ...listOwn(facts)
    .filter(({ title, photos }) => photosOf(facts, title).some((held) => held > photos))
    .map(({ title, photos }) => `${title} has more than its ${photos} photos`),
];

/**
 * Only the title links a held report to its writer, so two accounts must not write reports of the
 * same title.
 */
export const foreignReports: Promised = (facts) =>
  facts.memory.reports
    .filter(({ title, account }) => account !== facts.account && photosOf(facts, title).length > 0)
    .map(({ title, account }) => `${title} is there, and ${account} has written it`);
