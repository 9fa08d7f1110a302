/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'install-'));
  for (const name of ['node_modules/thing', 'node_modules/.bin', 'patches'])
    mkdirSync(join(folder, name), { recursive: true });
  symlinkSync(resolve('node_modules/.bin/patch-package'), join(folder, 'node_modules/.bin/patch-package'));
  write('package.json', { engines: { node: '>=20.0.0' } });
  write('node_modules/thing/package.json', { version: '1.0.0' });
  write('node_modules/.package-lock.json', {});
});

afterEach(() => rmSync(folder, { recursive: true }));

const read = (file: string) => readFileSync(join(folder, file), 'utf8');
const write = (file: string, content: object | string) =>
  writeFileSync(join(folder, file), typeof content === 'string' ? content : JSON.stringify(content));

/** Mocks npm by a script that records its calls. */
const writeNpm = (lines: string) =>
  writeFileSync(join(folder, 'npm'), `#!/bin/sh\necho "$1" >> calls\n${lines}`, { mode: 0o755 });

function install(version: string) {
  write('calls', '');
  write('package-lock.json', { packages: { 'node_modules/thing': { version } } });
  const env = { ...process.env, PATH: `${folder}:${process.env.PATH}` };
  return spawnSync(process.execPath, [resolve('scripts/install.mjs')], { cwd: folder, env }).status;
}

test('keeps complete packages when installing others fails', () => {
  writeNpm('exit 1');
  expect(install('2.0.0')).toBe(1);
  // First from the cache, then online; never `npm ci`, which would delete all packages.
  expect(read('calls')).toBe('install\ninstall\n');
  expect(install('1.0.0')).toBe(0);
  expect(read('calls')).toBe('');
});

test('applies changed patches and removes deleted ones', () => {
  const code = 'node_modules/thing/index.js';
  const patchFile = 'patches/thing+1.0.0.patch';
  const writePatch = (line: string) =>
    write(patchFile, `diff --git a/${code} b/${code}\n--- a/${code}\n+++ b/${code}\n@@ -1 +1 @@\n-wrong\n+${line}\n`);
  writeNpm(`
    echo {} > node_modules/.package-lock.json
    [ -d node_modules/thing ] && exit
    mkdir node_modules/thing
    echo '{"version":"1.0.0"}' > node_modules/thing/package.json
    echo wrong > ${code}
  `);

  writePatch('right');
  expect([install('1.0.0'), read(code)]).toEqual([0, 'right\n']);
  expect([install('1.0.0'), read('calls')]).toEqual([0, '']);

  writePatch('better');
  expect([install('1.0.0'), read(code)]).toEqual([0, 'better\n']);

  // Simulates an interruption while a patch is applied.
  write('node_modules/thing/package.json', { version: '1.0.0' });
  write(code, 'bet');
  expect([install('1.0.0'), read(code)]).toEqual([0, 'better\n']);

  rmSync(join(folder, patchFile));
  expect([install('1.0.0'), read(code)]).toEqual([0, 'wrong\n']);
});
