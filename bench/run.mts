/*
 * Runs the benchmarks named on the command line, or all in `bench/topics`, and prints their
 * figures as a table. The topics share one browser and get the means to build an app or run a
 * measure in a page.
 */
import { readdirSync } from 'node:fs';
import { run } from '../tools/run.mts';
import { launchBrowser } from '../walks/browser';
import { openFolder } from './openFolder';
import type { Bench, Figure, Topic } from './topic';

const named = process.argv.slice(2);
const topics = named.length ? named : readdirSync('bench/topics').map((file) => file.replace(/\.ts$/, ''));

const folders = new Set<string>();
/**
 * Builds each app once per process and remembers its folder only after the export has succeeded.
 */
const built: Bench['built'] = async (app) => {
  const output = app === 'app' ? 'dist/web' : `dist/bench/${app}`;
  if (folders.has(output)) return output;
  if (app === 'app') await run(`expo export --platform web --output-dir ${output}`);
  else await run(`expo export --platform web --output-dir ../../${output}`, { folder: `bench/${app}` });
  folders.add(output);
  return output;
};

const browser = await launchBrowser();

const inPage: Bench['inPage'] = async (measure) => {
  const { page, close } = await openFolder(browser, await built('measures'));
  // Only the name goes to the page, which looks up the function there; the returned numbers come
  // back as a copy.
  const measured = await page.evaluate((name) => globalThis.measures[name](), measure);
  await close();
  return measured;
};

const figures: Figure[] = [['measured', 'here', 'at most']];
// One topic at a time, so that they don't slow each other down.
for (const topic of topics) {
  const { measure }: { measure: Topic } = await import(`./topics/${topic}.ts`);
  figures.push(...(await measure({ browser, built, inPage })));
}
await browser.close();

const width = Math.max(...figures.map(([what]) => what.length));
console.log();
for (const [what, measured, limit = ''] of figures) {
  console.log(`${what.padEnd(width)}  ${String(measured).padEnd(10)} ${limit}`);
}
process.exit();
