import { spawn } from 'node:child_process';

export interface Outcome {
  code: number;
  output: string;
}

const environment = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
  // It tells of a build for phones; tests and browser have the local back end.
  EXPO_NO_DOTENV: '1',
};

/** Runs a command of the project. Its output is kept and, unless quiet, also shown as it comes. */
export const run = (
  command: string,
  { quiet = false, env = {} }: { quiet?: boolean; env?: Record<string, string> } = {},
): Promise<Outcome> =>
  new Promise((resolve) => {
    const child = spawn(command, { shell: true, env: { ...environment, ...env } });
    let output = '';
    const take = (chunk: Buffer) => {
      output += chunk.toString();
      if (!quiet) process.stdout.write(chunk);
    };
    child.stdout.on('data', take);
    child.stderr.on('data', take);
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
