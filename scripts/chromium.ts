import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first draws pages and nothing else: the others spend half of their time on a window with menus around each. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macPrograms = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

/**
 * The browser for journeys and measurements: the one that CHROMIUM_PATH names, or one that is installed.
 * Where there is none it is installed if that needs no questions.
 */
export function getChromium(): string {
  const program = process.env.CHROMIUM_PATH || findChromium() || installChromium();
  if (program) return program;
  throw new Error('Chromium is missing. Install it or Chrome, or name its program in CHROMIUM_PATH.');
}

function findChromium(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...names.flatMap((name) => folders.map((folder) => join(folder, name))), ...macPrograms].find(existsSync);
}

function installChromium(): string | undefined {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return undefined;
  console.log('Installing Chromium ...');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const command of [['update'], ['install', '--yes', '--no-install-recommends', 'chromium-headless-shell']])
    execFileSync('apt-get', ['-qq', ...command], { stdio: ['ignore', 'ignore', 'inherit'], env });
  return findChromium();
}
