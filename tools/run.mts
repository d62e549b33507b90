import { spawn } from 'node:child_process';

type Options = { environment?: Record<string, string>; folder?: string };

/** Runs a command of the project's packages. If it fails, the whole process ends. */
export const run = (command: string, { environment = {}, folder = '.' }: Options = {}) => {
  console.log(`\n> ${command}`);
  const [name, ...options] = command.split(' ');
  const child = spawn(name, options, {
    cwd: folder,
    stdio: 'inherit',
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...environment },
    shell: process.platform === 'win32',
  });
  return new Promise<void>((resolve) => {
    child.on('exit', (code) => {
      if (code) process.exit(code);
      resolve();
    });
  });
};
