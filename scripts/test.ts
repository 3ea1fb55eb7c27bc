import { exportAndroid } from './exportAndroid';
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

/** A check only reads. It takes what the tests leave of the machine. */
const check = (name: string, text: string, env?: Record<string, string>): Step => ({
  name,
  start: command(`nice ${text}`, env),
});

const build = (work: () => Promise<void>) => (): Promise<Outcome> =>
  work().then(
    () => ({ code: 0, output: '' }),
    (error: unknown) => ({ code: 1, output: String(error) }),
  );

/** The bundle for phones is there: without `--no-deps` its journeys would wait for the end of all others. */
const journeys = (): Promise<Outcome> =>
  run('npx playwright test --no-deps', { quiet: true, env: { CHROMIUM_PATH: findChromium() } });

const importRules = 'npx depcruise app --config .dependency-cruiser.js --output-type err';

const checks: Step[] = [
  check('format', 'npx prettier --check . --log-level warn'),
  check('types, phone', 'npx tsc --noEmit'),
  check('types, browser', 'npx tsc --noEmit -p tsconfig.web.json'),
  check('import rules, phone', importRules, { TWIN: 'phone' }),
  check('import rules, browser', importRules, { TWIN: 'web' }),
  check('unused code', 'npx knip --no-progress'),
  check('lint', 'npx eslint . --max-warnings 0'),
];

const builds: Step[] = [
  { name: 'web export', start: build(exportWeb) },
  { name: 'unit tests', start: command('npx jest') },
  { name: 'Android export', start: build(exportAndroid) },
  { name: 'Android projects', start: command('npx tsx scripts/prebuild.ts') },
];

/** What the two test runners say at their end. */
const count = (output: string, word: string): number => {
  const ofJest = new RegExp(`^Tests:.*?(\\d+) ${word}`, 'm').exec(output);
  const ofPlaywright = new RegExp(`^ {2}(\\d+) ${word}`, 'm').exec(output);
  return Number(ofJest?.[1] ?? 0) + Number(ofPlaywright?.[1] ?? 0);
};

/** What failed in journeys that passed at their second try: chance, or a fault that shows now and then. */
const unsteady = (output: string): string => /^ {2}1\) [^]*^ {2}\d+ flaky$[^]*/m.exec(output)?.[0] ?? '';

const runStep = async ({ name, start }: Step): Promise<Outcome> => {
  const begun = Date.now();
  const outcome = await start();
  const seconds = ((Date.now() - begun) / 1000).toFixed(0);
  console.log(`${outcome.code ? '✗' : '✓'} ${name} (${seconds} s)`);
  const told = outcome.code ? outcome.output : unsteady(outcome.output);
  if (told) console.log(told);
  if (outcome.code) process.exitCode = 1;
  return outcome;
};

/** The journeys want the web export, and nearly the whole machine. After a failure they don't begin. */
const main = async (): Promise<void> => {
  const checked = Promise.all(checks.map(runStep));
  const outcomes = await Promise.all(builds.map(runStep));
  if (!process.exitCode) outcomes.push(await runStep({ name: 'journeys', start: journeys }));
  await checked;
  const output = outcomes.map((outcome) => outcome.output).join('\n');
  console.log(`${count(output, 'passed')} passed, ${count(output, 'failed')} failed`);
};

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
