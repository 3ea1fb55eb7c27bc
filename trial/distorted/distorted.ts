// Answers one request after the other otherwise than usual, and looks whether the application can still be used.
import { parseArgs } from 'node:util';

import { chromium } from '@playwright/test';

import { exportWeb } from '../../scripts/exportWeb';
import { findChromium } from '../../scripts/findChromium';
import { type BackEnd, connect } from '../../services/connect';
import { startServices } from '../../services/startServices';
import { endWhenTold } from '../endWhenTold';
import { distortions } from './distortions';
import { tours } from './tours';
import { visit, type Visited } from './visit';

const { values } = parseArgs({
  options: {
    tour: { type: 'string', default: '' },
    'at-once': { type: 'string', default: '4' },
  },
});

/** Some at once, each lane with services of its own. */
const forEach = async <Item>(all: Item[], work: (item: Item, backEnd: BackEnd) => Promise<void>) => {
  const waiting = [...all];
  const lane = async (): Promise<void> => {
    const { port, close } = await startServices({ port: 0 });
    for (let item = waiting.shift(); item; item = waiting.shift()) await work(item, connect(port));
    await close();
  };
  await Promise.all(Array.from({ length: Number(values['at-once']) }, lane));
};

interface Run {
  tour: string;
  request?: string;
  kind?: string;
}

/** Asked for behind every screen: the tours of the start and of the trips try them. */
const isCommon = (request: string): boolean =>
  /beacon.*(feed|itineraries|layers)$|place.reverse/.test(request);

const listRuns = (tour: string, { atStart, onTheWay }: Visited): Run[] => {
  const requests = tours[tour]?.isStart
    ? [...atStart, ...onTheWay]
    : onTheWay.filter((request) => !isCommon(request) || tour.includes('trip'));
  return requests.flatMap((request) => Object.keys(distortions).map((kind) => ({ tour, request, kind })));
};

const main = async (): Promise<void> => {
  endWhenTold();
  await exportWeb();
  const browser = await chromium.launch({ executablePath: findChromium() });
  const runs: Run[] = [];
  let harms = 0;
  const go = async (run: Run, backEnd: BackEnd): Promise<Visited> => {
    const visited = await visit(browser, backEnd, run).catch((error: unknown): Visited => ({
      atStart: [],
      onTheWay: [],
      found: [String(error)],
    }));
    if (visited.found.length > 0) {
      harms += 1;
      console.log(`${Object.values(run).join(' · ')}\n  ${visited.found.join('\n  ')}`);
    }
    return visited;
  };
  const wanted = Object.keys(tours).filter((tour) => new RegExp(values.tour).test(tour));
  // First without any distortion: what does each tour ask for?
  await forEach(wanted, async (tour, backEnd) => {
    runs.push(...listRuns(tour, await go({ tour }, backEnd)));
  });
  console.log(`${runs.length} distorted answers to try`);
  await forEach(runs, async (run, backEnd) => void (await go(run, backEnd)));
  await browser.close();
  console.log(`${wanted.length + runs.length} runs, ${harms} with harm`);
  if (harms > 0) process.exitCode = 1;
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
