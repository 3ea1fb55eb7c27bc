import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { setTimeout as wait } from 'node:timers/promises';

import { startServices } from '../services/startServices';
import { welcome } from './welcome';

const port = Number(process.env.PORT ?? 4000);
// Beside the usual port 8081, where phones look for Metro.
const metroPort = port + 4081;

/** One that ends takes the others along. */
const startBeside = (script: string, options: string[], env: Record<string, string | undefined>) => {
  const started = spawn(process.execPath, [require.resolve(script), ...options], {
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  started.on('close', (code) => process.exit(code ?? 1));
  process.on('exit', () => started.kill());
  return started;
};

/** Fast refresh needs Metro to watch the files, which it doesn't do where `CI` is set. */
const startMetro = () =>
  startBeside('expo/bin/cli', ['start', '--port', String(metroPort)], {
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    EXPO_NO_DOTENV: '1',
    CI: undefined,
  });

/** They start anew when their code has changed. */
const startWatchedServices = () =>
  startBeside('tsx/cli', ['watch', '--clear-screen=false', 'services/main.ts'], {
    PORT: String(port),
    METRO_PORT: String(metroPort),
  });

/** The services hand on what is for Metro: when it answers, both are there. */
const isUp = (): Promise<boolean> =>
  fetch(`http://localhost:${port}/status`).then(
    ({ ok }) => ok,
    () => false,
  );

/** Metro with fast refresh, behind the same local back end as ever. */
const main = async (): Promise<void> => {
  (['SIGINT', 'SIGTERM'] as const).forEach((signal) => process.on(signal, () => process.exit()));
  // Says at once when the port is taken.
  await (await startServices({ port })).close();
  const metro = startMetro();
  const services = startWatchedServices();
  while (!(await isUp())) await wait(200);
  console.log(welcome(port));
  // Metro's greeting names an address without services, and its end may come late. After it come messages and faults.
  metro.stdout.read();
  createInterface(metro.stdout).on('line', (line) => {
    if (!/^(Waiting on|Logs for your project)/.test(line)) console.log(line);
  });
  services.stdout.pipe(process.stdout);
};

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
