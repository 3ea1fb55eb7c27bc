import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { run } from './run';

const brands = {
  halvern: 'com.halvern.alerting',
  ardenix: 'com.halvern.ardenix',
  farovia: 'com.halvern.farovia',
};
const parts = ['app', 'index.ts', 'app.config.ts', 'package.json', 'tsconfig.json', 'babel.config.js'];

/** Makes the Android project of each brand in a folder of its own, as a build machine would. */
const prebuild = async ([brand, identifier]: [string, string]): Promise<void> => {
  const folder = mkdtempSync(join(tmpdir(), `alerts-${brand}-`));
  try {
    parts.forEach((part) => cpSync(part, join(folder, part), { recursive: true }));
    symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
    const command = `cd "${folder}" && npx expo prebuild --platform android --no-install`;
    const { code, output } = await run(command, { quiet: true, env: { ALERTS_BRAND: brand } });
    if (code !== 0) throw new Error(output);
    const gradle = readFileSync(join(folder, 'android/app/build.gradle'), 'utf8');
    if (!gradle.includes(`applicationId '${identifier}'`)) throw new Error(`${brand}: wrong application id`);
    const manifest = readFileSync(join(folder, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
    if (/SYSTEM_ALERT_WINDOW"(?! tools:node="remove")/.test(manifest))
      throw new Error(`${brand}: asks to draw over other applications`);
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
};

Promise.all(Object.entries(brands).map(prebuild)).catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
