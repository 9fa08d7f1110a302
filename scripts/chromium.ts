import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const macApplications = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

/** The browser for journeys and measurements: the one that CHROMIUM_PATH names, or the first that is installed. */
export function findChromium(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...folders.flatMap((folder) => names.map((name) => join(folder, name))), ...macApplications].find(existsSync);
}

/** Installs Chromium where that needs no questions; elsewhere says what to do. */
export function installChromium(): void {
  if (findChromium()) return;
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get'))
    throw new Error('The journeys need Chromium or Chrome. Install it, or name its program in CHROMIUM_PATH.');
  console.log('Installing Chromium ...');
  const environment = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  for (const command of [['update'], ['install', '--yes', '--no-install-recommends', 'chromium']])
    execFileSync('apt-get', ['--quiet', '--quiet', ...command], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: environment,
    });
}
