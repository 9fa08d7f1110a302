/** Installs the packages when they are missing or differ from the lock file; otherwise does nothing, also offline. */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const readPackages = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

const installed = readPackages('node_modules/.package-lock.json');
const isComplete = Object.entries(readPackages('package-lock.json')).every(
  // Optional packages are those of other operating systems.
  ([path, { version, optional, devOptional }]) =>
    path === '' || optional || devOptional || installed[path]?.version === version,
);

if (!isComplete) {
  console.log('Installing the packages (takes about a minute) ...');
  const { status } = spawnSync('npm', ['install', '--no-save', '--loglevel=error', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
  });
  process.exit(status ?? 1);
}
