import { exportWeb } from './exportWeb';
import { findChromium } from './findChromium';
import { type Outcome, run } from './run';

interface Step {
  name: string;
  /** Shows nothing unless it fails. */
  start: () => Promise<Outcome>;
}

const command =
  (text: string, env?: Record<string, string>): (() => Promise<Outcome>) =>
  () =>
    run(text, { quiet: true, env });

const webExport = async (): Promise<Outcome> => {
  try {
    await exportWeb();
    return { code: 0, output: '' };
  } catch (error) {
    return { code: 1, output: String(error) };
  }
};

const journeys = (): Promise<Outcome> =>
  run('npx playwright test', { quiet: true, env: { CHROMIUM_PATH: findChromium() } });

const importRules = (TWIN: string): (() => Promise<Outcome>) =>
  command('npx depcruise app --config .dependency-cruiser.js --output-type err', { TWIN });

/** The steps of a group run side by side: most of them keep one core busy. The journeys want the whole machine. */
const groups: Step[][] = [
  [
    { name: 'format', start: command('npx prettier --check . --log-level warn') },
    { name: 'lint', start: command('npx eslint . --max-warnings 0') },
    { name: 'types, phone', start: command('npx tsc --noEmit') },
    { name: 'types, browser', start: command('npx tsc --noEmit -p tsconfig.web.json') },
    { name: 'import rules, phone', start: importRules('phone') },
    { name: 'import rules, browser', start: importRules('web') },
    {
      name: 'unused code',
      start: command('npx knip --include files,exports,types,dependencies --no-progress'),
    },
    { name: 'web export', start: webExport },
  ],
  [
    { name: 'unit tests', start: command('npx jest --silent') },
    {
      name: 'Android export',
      start: command('npx expo export --platform android --output-dir dist/android'),
    },
    { name: 'Android projects', start: command('npx tsx scripts/prebuild.ts') },
  ],
  [{ name: 'journeys', start: journeys }],
];

/** What the two test runners say at their end. */
const count = (output: string, word: string): number => {
  const ofJest = new RegExp(`^Tests:.*?(\\d+) ${word}`, 'm').exec(output);
  const ofPlaywright = new RegExp(`^ {2}(\\d+) ${word}`, 'm').exec(output);
  return Number(ofJest?.[1] ?? 0) + Number(ofPlaywright?.[1] ?? 0);
};

/** Journeys that passed only at their second try: chance, or a fault that shows now and then. */
const unsteady = (output: string): string => /^ {2}\d+ flaky\n(?: {4}.*\n?)*/m.exec(output)?.[0] ?? '';

const runStep = async ({ name, start }: Step): Promise<Outcome> => {
  const begun = Date.now();
  const outcome = await start();
  const seconds = ((Date.now() - begun) / 1000).toFixed(0);
  console.log(`${outcome.code ? '✗' : '✓'} ${name} (${seconds} s)`);
  const told = outcome.code ? outcome.output : unsteady(outcome.output);
  if (told) console.log(told);
  return outcome;
};

const main = async (): Promise<void> => {
  let output = '';
  for (const group of groups) {
    const outcomes = await Promise.all(group.map(runStep));
    output += outcomes.map((outcome) => outcome.output).join('\n');
    if (outcomes.some(({ code }) => code !== 0)) {
      process.exitCode = 1;
      break;
    }
  }
  console.log(`${count(output, 'passed')} passed, ${count(output, 'failed')} failed`);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
