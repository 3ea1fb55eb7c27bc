import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const onPath = (): string | undefined =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => names.map((name) => join(folder, name)))
    .find(existsSync);

const canInstall = (): boolean => process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');

const install = (): void => {
  console.log('Installing Chromium …');
  const command = 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium';
  spawnSync(command, { shell: true, stdio: ['ignore', 'ignore', 'inherit'] });
};

/** The browser of the journeys: named by CHROMIUM_PATH, found on the PATH, or installed where that is possible. */
export const findChromium = (): string => {
  const known = process.env.CHROMIUM_PATH ?? onPath();
  if (known) return known;
  if (canInstall()) install();
  const installed = onPath();
  if (installed) return installed;
  throw new Error('The journeys need Chromium: install it, or name it in CHROMIUM_PATH.');
};
