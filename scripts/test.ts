import { exportWeb } from './exportWeb';
import { findChromium } from './findChromium';
import { type Outcome, run } from './run';

interface Step {
  name: string;
  /** Commands that run side by side; none of them shows anything unless it fails. */
  commands: (() => Promise<Outcome>)[];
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

const steps: Step[] = [
  { name: 'format', commands: [command('npx prettier --check . --log-level warn')] },
  { name: 'lint', commands: [command('npx eslint . --max-warnings 0')] },
  {
    name: 'types',
    commands: [command('npx tsc --noEmit'), command('npx tsc --noEmit -p tsconfig.web.json')],
  },
  {
    name: 'import rules',
    commands: ['phone', 'web'].map((TWIN) =>
      command('npx depcruise app --config .dependency-cruiser.js --output-type err', { TWIN }),
    ),
  },
  { name: 'unit tests', commands: [command('npx jest --silent')] },
  {
    name: 'exports and Android project',
    commands: [
      webExport,
      command('npx expo export --platform android --output-dir dist/android'),
      command('npx tsx scripts/prebuild.ts'),
    ],
  },
  { name: 'journeys', commands: [journeys] },
];

/** What the two test runners say at their end. */
const count = (output: string, word: string): number => {
  const ofJest = new RegExp(`^Tests:.*?(\\d+) ${word}`, 'm').exec(output);
  const ofPlaywright = new RegExp(`^ {2}(\\d+) ${word}`, 'm').exec(output);
  return Number(ofJest?.[1] ?? 0) + Number(ofPlaywright?.[1] ?? 0);
};

const runStep = async ({ name, commands }: Step): Promise<Outcome> => {
  const begun = Date.now();
  const outcomes = await Promise.all(commands.map((start) => start()));
  const failed = outcomes.filter(({ code }) => code !== 0);
  const seconds = ((Date.now() - begun) / 1000).toFixed(0);
  console.log(`${failed.length ? '✗' : '✓'} ${name} (${seconds} s)`);
  failed.forEach(({ output }) => console.log(output));
  return { code: failed.length, output: outcomes.map(({ output }) => output).join('\n') };
};

const main = async (): Promise<void> => {
  let output = '';
  for (const step of steps) {
    const outcome = await runStep(step);
    output += outcome.output;
    if (outcome.code !== 0) {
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
