import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { run } from './run';

const brands = {
  halvern: 'com.halvern.alerting',
  ardenix: 'com.halvern.ardenix',
  farovia: 'com.halvern.farovia',
};
const parts = [
  'app',
  'plugins',
  'index.ts',
  'app.config.ts',
  'package.json',
  'tsconfig.json',
  'babel.config.js',
];

/** What each project must have, by its files: the brand's name, and what wakes it for an alert and keeps a call for help going. */
const expected = (identifier: string): Record<string, string[]> => ({
  'build.gradle': [`applicationId '${identifier}'`],
  'src/main/AndroidManifest.xml': [
    'com.halvern.messages.PushReceiver',
    'android.permission.WAKE_LOCK',
    'android.permission.FOREGROUND_SERVICE_LOCATION',
    'android:taskAffinity=""',
  ],
  'src/main/java/com/halvern/messages/PushReceiver.kt': ['class PushReceiver'],
  [`src/main/java/${identifier.replaceAll('.', '/')}/MainApplication.kt`]: ['getTaskServiceImpl(this)'],
});

/** Makes the Android project of each brand in a folder of its own, as a build machine would. */
const prebuild = async ([brand, identifier]: [string, string]): Promise<void> => {
  const folder = mkdtempSync(join(tmpdir(), `alerts-${brand}-`));
  try {
    parts.forEach((part) => cpSync(part, join(folder, part), { recursive: true }));
    symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
    const command = `cd "${folder}" && npx expo prebuild --platform android --no-install`;
    const { code, output } = await run(command, { quiet: true, env: { ALERTS_BRAND: brand } });
    if (code !== 0) throw new Error(output);
    const read = (file: string) => readFileSync(join(folder, 'android/app', file), 'utf8');
    for (const [file, texts] of Object.entries(expected(identifier)))
      for (const text of texts)
        if (!read(file).includes(text)) throw new Error(`${brand}: ${file} lacks ${text}`);
    const manifest = read('src/main/AndroidManifest.xml');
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
