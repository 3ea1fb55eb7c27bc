// Uses the application as an unlucky person would, many times over. See README.md.
import { parseArgs } from 'node:util';

import { chromium } from '@playwright/test';

import { exportWeb } from '../scripts/exportWeb';
import { findChromium } from '../scripts/findChromium';
import { endWhenTold } from './endWhenTold';
import { type Result, run } from './run';

/**
 * parseArgs knows only strings and booleans, so numbers arrive as text and are converted where
 * they are used. An unknown option throws.
 */
const { values } = parseArgs({
  options: {
    seed: { type: 'string' },
    runs: { type: 'string', default: '20' },
    'at-once': { type: 'string', default: '4' },
    minutes: { type: 'string', default: '10' },
    calm: { type: 'boolean', default: false },
    stories: { type: 'boolean', default: false },
  },
});

/**
 * Without a seed the clock gives one below a million. Further runs count up from it: seed 40 with
 * 3 runs gives 40, 41 and 42.
 */
const firstSeed = Number(values.seed ?? Date.now() % 1_000_000);
const isRepetition = Number(values.runs) === 1;

/** One run alone is a repetition: three times, since real time makes each a little different. */
const listSeeds = (): number[] =>
  isRepetition
    ? [firstSeed, firstSeed, firstSeed]
    : Array.from({ length: Number(values.runs) }, (_, number) => firstSeed + number);

/**
 * A run that kept its promises prints nothing here unless stories are wanted. The seed in each
 * line is what repeats the run.
 */
const report = ({ seed, broken, held, story }: Result): void => {
  for (const { promise, what } of broken) console.log(`BROKEN (seed ${seed}): ${promise}\n  ${what}`);
  if (broken.length > 0 || values.stories) console.log(`${story}\n${JSON.stringify(held)}\n`);
};

const main = async (): Promise<void> => {
  endWhenTold();
  await exportWeb();
  // Counted from after the export, so a slow build takes nothing from the minutes.
  const end = Date.now() + Number(values.minutes) * 60_000;
  const seeds = listSeeds();
  const results: Result[] = [];
  // All pages of a browser are drawn by one process: in one that many share, each press would take seconds.
  const lane = async (): Promise<void> => {
    const browser = await chromium.launch({ executablePath: findChromium() });
    // The lanes share one list. shift() takes a seed without awaiting, so no two lanes get the
    // same entry. The deadline is checked only before a run: one under way is finished, and seeds
    // left over are not tried.
    for (let seed = seeds.shift(); seed !== undefined && Date.now() < end; seed = seeds.shift()) {
      // A run that throws makes the whole trial fail in the end, but its lane goes on with the
      // next seed. It is missing from the results, so the totals below count judged runs only.
      const result = await run(browser, { seed, isCalm: values.calm }).catch((error: unknown) => {
        console.log(`seed ${seed} could not be judged:`, error);
        process.exitCode = 1;
      });
      if (!result) continue;
      report(result);
      results.push(result);
      if (results.length % 10 === 0) console.log(`${results.length} runs are judged`);
    }
    await browser.close();
  };
  await Promise.all(Array.from({ length: Number(values['at-once']) }, lane));
  const broken = results.filter((result) => result.broken.length > 0);
  if (isRepetition) console.log(`seed ${firstSeed} breaks in ${broken.length} of ${results.length}`);
  console.log(`${results.length} runs, ${broken.flatMap((result) => result.broken).length} broken promises`);
  // Setting the exit code, instead of leaving at once, lets the output be written and open work
  // end.
  if (broken.length > 0) process.exitCode = 1;
};

// Reached when something outside the single runs fails, such as the export or the launch of a
// browser. The other lanes may still be busy then, so the process is ended outright.
main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
