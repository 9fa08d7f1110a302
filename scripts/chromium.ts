import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Programs in order of preference: the headless shell is about twice as fast. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macChromiumPaths = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

/**
 * Returns the path of Chromium for end-to-end tests and benchmarks: `CHROMIUM_PATH` or an installed browser. On Debian
 * and Ubuntu as root, installs it if it is missing.
 */
export function getChromium(): string {
  const program = process.env.CHROMIUM_PATH || findChromium() || installChromium();
  if (program) return program;
  throw new Error('Chromium is missing. Install Chromium or Chrome, or set CHROMIUM_PATH to its path.');
}

function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...names.flatMap((name) => folders.map((folder) => join(folder, name))), ...macChromiumPaths].find(
    existsSync,
  );
}

function installChromium(): string | undefined {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return undefined;
  console.log('Installing Chromium ...');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const command of [['update'], ['install', '--yes', '--no-install-recommends', 'chromium-headless-shell']])
    execFileSync('apt-get', ['-qq', ...command], { stdio: ['ignore', 'ignore', 'inherit'], env });
  return findChromium();
}
