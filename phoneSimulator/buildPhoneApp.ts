import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hashSources } from '../scripts/hashSources';
import '../scripts/ownExpo';
import { type LinkedModules, readLinkedModules } from './readLinkedModules';

export type System = 'android' | 'ios';

/** A build of the app for the phone simulator. */
export interface PhoneApp {
  system: System;
  /** Hash of the sources, to detect outdated builds. */
  sources: string;
  /** Path of the JavaScript bundle. */
  bundle: string;
  /** The Expo configuration, which the native side passes to the app. */
  config: { extra: { settings: Record<string, unknown> } };
  linked: LinkedModules;
}

const getFolder = (system: System) => `build/phone/${system}`;

/** Returns the latest build. */
export const readPhoneApp = (system: System): PhoneApp =>
  JSON.parse(readFileSync(join(getFolder(system), 'app.json'), 'utf8'));

/** Builds the app for a system, unless its sources are unchanged. */
export function buildPhoneApp(system: System): PhoneApp {
  const folder = getFolder(system);
  const sources = hashSources(['src']);
  if (existsSync(folder) && readPhoneApp(system).sources === sources) return readPhoneApp(system);

  console.error(`Building the app for ${system} ...`);
  const newFolder = `${folder}-${process.pid}`;
  expo('export', '--platform', system, '--no-bytecode', '--no-minify', '--output-dir', newFolder);
  const code = join('_expo/static/js', system);
  const [file = ''] = readdirSync(join(newFolder, code));
  const app: PhoneApp = {
    sources,
    system,
    bundle: join(folder, code, file),
    config: JSON.parse(expo('config', '--type', 'public', '--json')),
    linked: readLinkedModules(system),
  };
  writeFileSync(join(newFolder, 'app.json'), JSON.stringify(app));
  mkdirSync('build/phone', { recursive: true });
  rmSync(folder, { recursive: true, force: true });
  renameSync(newFolder, folder);
  return app;
}

function expo(...values: string[]): string {
  const { status, stdout, stderr } = spawnSync('node_modules/.bin/expo', values, { encoding: 'utf8', maxBuffer: 1e9 });
  if (status !== 0) throw new Error(`The build failed:\n${stdout}\n${stderr}`);
  return stdout;
}
