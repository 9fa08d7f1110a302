/** Builds the browser app into `dist/web`, unless the last build was made from the same sources and settings. */
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { readBuildSettings } from '../settings';

const output = 'dist/web';
const stamp = 'dist/web/build-settings.json';

const sources = [
  ...['public', 'src'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  ),
  ...readdirSync('.').filter((file) => /^\.env|\.(js|json|ts)$/.test(file)),
];
const settings = JSON.stringify(readBuildSettings(process.env), null, 2);

const isUpToDate =
  existsSync(stamp) &&
  readFileSync(stamp, 'utf8') === settings &&
  sources.every((file) => statSync(file).mtimeMs < statSync(stamp).mtimeMs);

if (!isUpToDate) {
  console.log('Building the browser app ...');
  const startTime = new Date();
  const { status } = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', output], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (status !== 0) process.exit(status ?? 1);
  writeFileSync(stamp, settings);
  // What was changed while the build ran is not in it.
  utimesSync(stamp, startTime, startTime);
}
