/**
 * Builds the browser app into `dist/web`, unless the last build was made from the same sources and settings. The server
 * still has the files of that one for pages that are open.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { hashSources } from './hashSources';
import './ownExpo';

const output = 'dist/web';
const stamp = 'dist/web/made-from.json';
const outputBefore = 'dist/web-before';

/** Keeps the browser from fetching at the start what only later screens share: see `importOnFirstUse.js`. */
function leaveSharedCode() {
  const page = readFileSync(`${output}/index.html`, 'utf8');
  const script = /<script (?=src="[^"]*__common-)/;
  if (!script.test(page)) throw new Error('The build has no file for what several screens share.');
  writeFileSync(`${output}/index.html`, page.replace(script, '<script type="shared-code" '));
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
  leaveSharedCode();
  writeFileSync(stamp, made);
}
