import { execFileSync } from 'node:child_process';
import { resolve } from 'node:path';

/** The least that can be made of the libraries with which the app starts. Gives the folder of the build. */
export function buildBlankApp(platform: 'android' | 'web', ...options: string[]): string {
  const folder = resolve('build/blankApp', platform);
  execFileSync('expo', ['export', '--platform', platform, '--output-dir', folder, ...options], {
    cwd: 'bench/blankApp',
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return folder;
}
