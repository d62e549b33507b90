import { spawnSync } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { findBrowser } from './browser';

// Walks open the app and the gallery of its components as they are delivered: built for browsers.
const APP = ['app.json', 'assets', 'index.ts', 'metro.config.js', 'package-lock.json', 'src'];
const BUILDS = [
  { folder: '.', output: 'dist/walks/app', sources: APP },
  { folder: 'gallery', output: 'dist/walks/gallery', sources: [...APP, 'gallery'] },
];

const isSource = (name: string) => !name.startsWith('.') && !/\.(test|node)\.tsx?$/.test(name);

/** The time of the latest change to a file in `path`, or 0 if there is none */
const changedAt = (path: string): number => {
  const found = statSync(path, { throwIfNoEntry: false });
  if (!found?.isDirectory()) return found?.mtimeMs ?? 0;
  return Math.max(
    0,
    ...readdirSync(path)
      .filter(isSource)
      .map((name) => changedAt(join(path, name))),
  );
};

/**
 * Runs once before all walks. In parallel, one walk could use the browser or the app while another is still writing it.
 */
export default async () => {
  await findBrowser();
  for (const { folder, output, sources } of BUILDS) {
    if (changedAt(join(output, 'index.html')) > Math.max(...sources.map(changedAt))) continue;
    console.log(`\nBuilding ${output}, because the sources are newer`);
    const { status } = spawnSync(
      'npx',
      ['expo', 'export', '--platform', 'web', '--output-dir', join(process.cwd(), output)],
      {
        cwd: folder,
        stdio: 'inherit',
        // Jest's own NODE_ENV would produce a bundle for tests.
        env: { ...process.env, NODE_ENV: 'production', EXPO_NO_TELEMETRY: '1' },
        shell: process.platform === 'win32',
      },
    );
    if (status) throw new Error(`${output} could not be built`);
  }
};
