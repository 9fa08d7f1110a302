/** @jest-environment node */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

test('packages that are complete stay so when the installation of others fails', () => {
  const folder = mkdtempSync(join(tmpdir(), 'install-'));
  const write = (file: string, content: object) => writeFileSync(join(folder, file), JSON.stringify(content));
  const start = (version: string) => {
    write('package-lock.json', { packages: { 'node_modules/thing': { version } } });
    const env = { ...process.env, PATH: `${folder}:${process.env.PATH}` };
    return spawnSync(process.execPath, [resolve('scripts/install.mjs')], { cwd: folder, env }).status;
  };
  try {
    mkdirSync(join(folder, 'node_modules/thing'), { recursive: true });
    write('package.json', { engines: { node: '>=20.0.0' } });
    write('node_modules/thing/package.json', { version: '1.0.0' });
    write('node_modules/.package-lock.json', {});
    writeFileSync(join(folder, 'npm'), '#!/bin/sh\necho "$1" >> calls\nexit 1\n', { mode: 0o755 });

    expect(start('2.0.0')).toBe(1);
    expect(start('1.0.0')).toBe(0);
    // From npm's cache, then from the registry; and nothing that begins by deleting all.
    expect(readFileSync(join(folder, 'calls'), 'utf8')).toBe('install\ninstall\n');
  } finally {
    rmSync(folder, { recursive: true });
  }
});
