/**
 * Installs the packages when they are missing or differ from the lock file, and mends them with what is in `patches/`;
 * otherwise does nothing, also offline.
 */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';

const read = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

/** npm writes it last: without it, an installation was interrupted, and packages may lack some of their files. */
const record = 'node_modules/.package-lock.json';

const patches = existsSync('patches')
  ? readdirSync('patches').map((file) => readFileSync(`patches/${file}`, 'utf8'))
  : [];

/** A patched package names its patch in its `package.json`: when npm brings it anew, both are gone. */
const getPatch = (path) => patches.filter((patch) => patch.includes(` a/${path}/`)).join('') || undefined;

const { packages } = read('package-lock.json');
/** Where packages have to be. Optional ones are those of other operating systems. */
const paths = Object.keys(packages).filter(
  (path) => path !== '' && !packages[path].optional && !packages[path].devOptional,
);

const isComplete =
  existsSync(record) &&
  paths.every((path) => {
    const { version, appliedPatch } = read(`${path}/package.json`);
    return version === packages[path].version && appliedPatch === getPatch(path);
  });

const { node } = process.versions;
const { engines } = read('package.json');
/** Each of the ranges begins with its lowest version; one with a "^" ends before the next major version. */
const isSupported = engines.node.split(' || ').some((range) => {
  const lowest = range.replace(/^\D+/, '');
  const isNewEnough = node.localeCompare(lowest, 'en', { numeric: true }) >= 0;
  return isNewEnough && (!range.startsWith('^') || Number.parseInt(node, 10) === Number.parseInt(lowest, 10));
});
if (!isSupported) console.error(`This is Node.js ${node}, but the packages want ${engines.node}.`);

let npm;
let isInterrupted = false;

/** Whether npm has installed all. If not, it has put back what was there; only a crash leaves that half done. */
function install(...options) {
  // In a group of its own, where it hears just once that it shall end: the second time it would drop everything.
  npm = spawn('npm', [...options, '--include=dev', '--no-audit', '--no-fund'], { stdio: 'inherit', detached: true });
  return new Promise((resolve, reject) => {
    npm.on('error', reject);
    npm.on('exit', (code) => {
      if (code === null && !isInterrupted)
        reject(new Error('npm has crashed. Start again to install all packages anew.'));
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

if (!isComplete) {
  console.log('Installing the packages (takes about a minute) ...');
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'])
    process.on(signal, () => {
      if (!isInterrupted) npm?.kill(signal);
      isInterrupted = true;
    });
  const known = existsSync(record) && readFileSync(record);
  const command = known ? ['install', '--no-save'] : ['ci'];
  rmSync(record, { force: true });
  // npm looks at versions alone, and would leave what was patched otherwise, or only in part.
  for (const path of paths)
    if (read(`${path}/package.json`).appliedPatch !== getPatch(path)) rmSync(path, { recursive: true, force: true });
  // What is in npm's cache needs no connection, but may be too old to know a new version.
  const isInstalled =
    (await install(...command, '--prefer-offline', '--fetch-retries=0', '--loglevel=silent')) ||
    (!isInterrupted &&
      (await install(
        ...command,
        '--prefer-online',
        '--fetch-retry-mintimeout=1000',
        '--fetch-retry-maxtimeout=5000',
        '--loglevel=error',
      )));
  if (!isInstalled && known) writeFileSync(record, known);
  process.exitCode = isInstalled && patchPackages() ? 0 : 1;
}
