/** Installs the packages when they are missing or differ from the lock file; otherwise does nothing, also offline. */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

const isComplete = Object.entries(read('package-lock.json').packages).every(
  // Optional packages are those of other operating systems.
  ([path, { version, optional, devOptional }]) =>
    path === '' || optional || devOptional || read(`${path}/package.json`).version === version,
);

if (!isComplete) {
  console.log('Installing the packages (takes about a minute) ...');
  const { status } = spawnSync('npm', ['install', '--no-save', '--loglevel=error', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
  });
  process.exit(status ?? 1);
}
