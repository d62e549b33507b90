import { spawn } from 'node:child_process';

type Options = {
  /** Further arguments of the command, which may contain spaces */
  given?: string[];
  environment?: Record<string, string>;
  folder?: string;
};

const isWindows = process.platform === 'win32';

/** Runs a command of the project's packages. If it fails, the whole process ends. */
export const run = (command: string, { given = [], environment = {}, folder = '.' }: Options = {}) => {
  console.log(`\n> ${[command, ...given].join(' ')}`);
  const [name, ...options] = command.split(' ');
  const quoted = isWindows ? given.map((argument) => `"${argument}"`) : given;
  const child = spawn(name, [...options, ...quoted], {
    cwd: folder,
    stdio: 'inherit',
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...environment },
    shell: isWindows,
  });
  return new Promise<void>((resolve) => {
    child.on('exit', (code) => {
      if (code) process.exit(code);
      resolve();
    });
  });
};
