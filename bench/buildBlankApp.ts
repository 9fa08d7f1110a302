import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';

/** Builds the baseline app. Returns the output folder. */
export function buildBlankApp(platform: 'android' | 'web', ...options: string[]): string {
  const folder = resolve('build/blankApp', platform);
  execFileSync('expo', ['export', '--platform', platform, '--output-dir', folder, ...options], {
    cwd: 'bench/blankApp',
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return folder;
}
