/**
 * Builds the browser app into `dist/web`, unless the last build was made from the same sources and settings. The server
 * still has the files of that one for pages that are open.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { hashSources } from './hashSources';
import './ownExpo';

const output = 'dist/web';
const stamp = 'dist/web/made-from.json';
const outputBefore = 'dist/web-before';

/** On a slow connection the app then starts in a third of the time. */
function compressCode() {
  const folder = `${output}/_expo/static/js/web`;
  for (const file of readdirSync(folder))
    writeFileSync(`${folder}/${file}.gz`, gzipSync(readFileSync(`${folder}/${file}`)));
}

/** What the build is made from: the same again needs no build. */
const made = JSON.stringify({ sources: hashSources(['public', 'src']) });

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== made) {
  console.log('Building the browser app ...');
  if (existsSync(stamp)) {
    rmSync(outputBefore, { recursive: true, force: true });
    renameSync(output, outputBefore);
  }
  const { status } = spawnSync('expo', ['export', '--platform', 'web', '--output-dir', output], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (status !== 0) process.exit(status ?? 1);
  compressCode();
  writeFileSync(stamp, made);
}
