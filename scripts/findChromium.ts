import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { chromium } from '@playwright/test';

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'chrome.exe',
];

const onPath = (): string[] =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => names.map((name) => join(folder, name)));

/** A Mac and Windows keep their applications off the PATH. */
const applications: string[] = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  ...[process.env.PROGRAMFILES, process.env.LOCALAPPDATA].map((folder = '') =>
    join(folder, 'Google/Chrome/Application/chrome.exe'),
  ),
];

/** The last one is what `npx playwright install chromium` brings. */
const find = (): string | undefined =>
  [...onPath(), ...applications, chromium.executablePath()].find(existsSync);

const canInstall = (): boolean => process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');

const install = (): void => {
  console.log('Installing Chromium …');
  const command = 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium';
  spawnSync(command, { shell: true, stdio: ['ignore', 'ignore', 'inherit'] });
};

/** The browser of the journeys: named by CHROMIUM_PATH, found on this machine, or installed where that is possible. */
export const findChromium = (): string => {
  const known = process.env.CHROMIUM_PATH ?? find();
  if (known) return known;
  if (canInstall()) install();
  const installed = find();
  if (installed) return installed;
  throw new Error(
    'The journeys need Chromium: `npx playwright install chromium` brings it, or name yours in CHROMIUM_PATH.',
  );
};
