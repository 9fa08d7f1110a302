/** Installs the packages when they are missing or differ from the lock file; otherwise does nothing, also offline. */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';

const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

/** npm writes it last: without it, an installation was interrupted, and packages may lack some of their files. */
const record = 'node_modules/.package-lock.json';

const isComplete =
  existsSync(record) &&
  Object.entries(read('package-lock.json').packages).every(
    // Optional packages are those of other operating systems.
    ([path, { version, optional, devOptional }]) =>
      path === '' || optional || devOptional || read(`${path}/package.json`).version === version,
  );

const { node } = process.versions;
const { engines } = read('package.json');
/** Each of the ranges begins with its lowest version; one with a "^" ends before the next major version. */
const isSupported = engines.node.split(' || ').some((range) => {
  const lowest = range.replace(/^\D+/, '');
  const isNewEnough = node.localeCompare(lowest, 'en', { numeric: true }) >= 0;
  return isNewEnough && (!range.startsWith('^') || Number.parseInt(node, 10) === Number.parseInt(lowest, 10));
});
if (!isSupported) console.error(`This is Node.js ${node}, but the packages want ${engines.node}.`);

if (!isComplete) {
  console.log('Installing the packages (takes about a minute) ...');
  // Who interrupts npm waits until it has taken back its work: the next one would come in its way.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => undefined);
  const command = existsSync(record) ? ['install', '--no-save'] : ['ci'];
  rmSync(record, { force: true });
  const { status } = spawnSync('npm', [...command, '--include=dev', '--loglevel=error', '--no-audit', '--no-fund'], {
    stdio: 'inherit',
  });
  process.exit(status ?? 1);
}
