/**
 * Installs missing or outdated packages, and applies `patches/`. Does nothing if everything is up to date, so it also
 * works offline.
 */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

/** npm writes this file last. If it is missing, an installation was interrupted and packages may be incomplete. */
const record = 'node_modules/.package-lock.json';

const patches = existsSync('patches')
  ? readdirSync('patches').map((file) => readFileSync(`patches/${file}`, 'utf8'))
  : [];

/**
 * Returns the patches of a package. Applied patches are stored in its `package.json`, which npm overwrites when it
 * reinstalls the package.
 */
const getPatch = (path) => patches.filter((patch) => patch.includes(` a/${path}/`)).join('') || undefined;

const { packages } = read('package-lock.json');
/** Paths of all required packages. Optional ones are for other operating systems. */
const paths = Object.keys(packages).filter(
  (path) => path !== '' && !packages[path].optional && !packages[path].devOptional,
);

const isUpToDate =
  existsSync(record) &&
  paths.every((path) => {
    const { version, appliedPatch } = read(`${path}/package.json`);
    return version === packages[path].version && appliedPatch === getPatch(path);
  });

const { node } = process.versions;
const { engines } = read('package.json');
/** Supports the ranges used in `engines`: ">=" and "^" followed by a version. */
const isNodeSupported = engines.node.split(' || ').some((range) => {
  const lowest = range.replace(/^\D+/, '');
  const isNewEnough = node.localeCompare(lowest, 'en', { numeric: true }) >= 0;
  return isNewEnough && (!range.startsWith('^') || Number.parseInt(node, 10) === Number.parseInt(lowest, 10));
});
if (!isNodeSupported) console.error(`Node.js ${node} is not supported: the packages require ${engines.node}.`);

let npm;
let isInterrupted = false;

/** Runs npm. Returns whether it has succeeded; otherwise npm has restored the previous state, except after a crash. */
function runNpm(...options) {
  // In its own process group, so that Ctrl+C reaches npm only once: after a second signal it would skip its cleanup.
  npm = spawn('npm', [...options, '--include=dev', '--no-audit', '--no-fund'], { stdio: 'inherit', detached: true });
  return new Promise((resolve, reject) => {
    npm.on('error', reject);
    npm.on('exit', (code) => {
      if (code === null && !isInterrupted)
        reject(new Error('npm has crashed. Run the command again to reinstall all packages.'));
      else resolve(code === 0);
    });
  });
}

function patchPackages() {
  const { status } = spawnSync('node_modules/.bin/patch-package', ['--error-on-fail'], { stdio: 'inherit' });
  if (status !== 0) return false;
  for (const path of paths.filter(getPatch)) {
    const file = `${path}/package.json`;
    writeFileSync(file, JSON.stringify({ ...read(file), appliedPatch: getPatch(path) }, null, 2));
  }
  return true;
}

if (!isUpToDate) {
  console.log('Installing the packages (takes about a minute) ...');
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
    process.on(signal, () => {
      if (!isInterrupted) npm?.kill(signal);
      isInterrupted = true;
    });
  const known = existsSync(record) && readFileSync(record);
  const command = known ? ['install', '--no-save'] : ['ci'];
  rmSync(record, { force: true });
  // Remove packages whose patches have changed, because npm only compares versions.
  for (const path of paths)
    if (read(`${path}/package.json`).appliedPatch !== getPatch(path)) rmSync(path, { recursive: true, force: true });
  // Use the cache first, which works offline; retry online, because its metadata may be too old for a new version.
  const isInstalled =
    (await runNpm(...command, '--prefer-offline', '--fetch-retries=0', '--loglevel=silent')) ||
    (!isInterrupted &&
      (await runNpm(
        ...command,
        '--prefer-online',
        '--fetch-retry-mintimeout=1000',
        '--fetch-retry-maxtimeout=5000',
        '--loglevel=error',
      )));
  if (!isInstalled && known) writeFileSync(record, known);
  process.exitCode = isInstalled && patchPackages() ? 0 : 1;
}
