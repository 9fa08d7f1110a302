import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hashSources } from '../scripts/hashSources';
import { type Linked, readLinked } from './readLinked';

export type System = 'android' | 'ios';

/** What a phone needs to start the app. */
export interface PhoneApp {
  system: System;
  /** The file with the app's code. */
  bundle: string;
  /** The app's configuration, as the native side hands it over. */
  config: { extra: { settings: Record<string, unknown> } };
  linked: Linked;
}

/** The app's own build for a system, made anew when its sources have changed. */
export function buildPhoneApp(system: System): PhoneApp {
  const folder = `build/phone/${system}`;
  const stamp = join(folder, 'app.json');
  const sources = hashSources(['src']);
  const read = () => JSON.parse(readFileSync(stamp, 'utf8')) as PhoneApp & { sources: string };
  if (existsSync(stamp) && read().sources === sources) return read();

  console.error(`Building the app for ${system} ...`);
  const newFolder = `${folder}-${process.pid}`;
  expo('export', '--platform', system, '--no-bytecode', '--no-minify', '--output-dir', newFolder);
  const code = join('_expo/static/js', system);
  const [file = ''] = readdirSync(join(newFolder, code));
  const app: PhoneApp = {
    system,
    bundle: join(folder, code, file),
    config: JSON.parse(expo('config', '--type', 'public', '--json')),
    linked: readLinked(system),
  };
  writeFileSync(join(newFolder, 'app.json'), JSON.stringify({ ...app, sources }));
  mkdirSync('build/phone', { recursive: true });
  rmSync(folder, { recursive: true, force: true });
  renameSync(newFolder, folder);
  return app;
}

function expo(...values: string[]): string {
  const { status, stdout, stderr } = spawnSync('node_modules/.bin/expo', values, { encoding: 'utf8', maxBuffer: 1e9 });
  if (status !== 0) throw new Error(`The app does not build:\n${stdout}\n${stderr}`);
  return stdout;
}
