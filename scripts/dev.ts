import { spawn } from 'node:child_process';
import { setTimeout as wait } from 'node:timers/promises';

import { startServices } from '../services/startServices';
import { welcome } from './welcome';

const port = Number(process.env.PORT ?? 4000);
// Beside the usual port 8081, where phones look for Metro.
const metroPort = port + 4081;

/** Fast refresh needs Metro to watch the files, which it doesn't do where `CI` is set. */
const startMetro = () => {
  const env: NodeJS.ProcessEnv = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  delete env.CI;
  const options = ['start', '--port', String(metroPort)];
  const metro = spawn(process.execPath, [require.resolve('expo/bin/cli'), ...options], {
    env,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  metro.on('close', (code) => process.exit(code ?? 1));
  process.on('exit', () => metro.kill());
  (['SIGINT', 'SIGTERM'] as const).forEach((signal) => process.on(signal, () => process.exit()));
  return metro;
};

const isUp = (): Promise<boolean> =>
  fetch(`http://localhost:${metroPort}/status`).then(
    ({ ok }) => ok,
    () => false,
  );

/** Metro with fast refresh, behind the same local back end as ever. */
const main = async (): Promise<void> => {
  await startServices({ port, metroPort });
  const metro = startMetro();
  while (!(await isUp())) await wait(200);
  console.log(welcome(port));
  // Metro's greeting names an address without services; what comes after it are messages and faults.
  metro.stdout.read();
  metro.stdout.pipe(process.stdout);
};

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
