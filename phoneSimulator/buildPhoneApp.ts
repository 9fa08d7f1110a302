import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { hashSources } from '../scripts/hashSources';
import '../scripts/ownExpo';
import { type LinkedModules, readLinkedModules } from './readLinkedModules';

export type Platform = 'android' | 'ios';

/** A build of the app for the phone simulator. */
export interface PhoneApp {
  platform: Platform;
  /** Hash of the sources, to detect outdated builds. */
  sources: string;
  /** Path of the JavaScript bundle. */
  bundle: string;
  /** The Expo configuration, which the native side passes to the app. */
  config: { extra: { settings: Record<string, unknown> } };
  linked: LinkedModules;
}

const getFolder = (platform: Platform) => `build/phone/${platform}`;

/** Returns the latest build. */
export const readPhoneApp = (platform: Platform): PhoneApp =>
  JSON.parse(readFileSync(join(getFolder(platform), 'app.json'), 'utf8'));

/** Builds the app for a system, unless its sources are unchanged. */
export function buildPhoneApp(platform: Platform): PhoneApp {
  const folder = getFolder(platform);
  const sources = hashSources(['src']);
  if (existsSync(folder) && readPhoneApp(platform).sources === sources) return readPhoneApp(platform);

  console.error(`Building the app for ${platform} ...`);
  const newFolder = `${folder}-${process.pid}`;
  runExpo('export', '--platform', platform, '--no-bytecode', '--no-minify', '--output-dir', newFolder);
  const code = join('_expo/static/js', platform);
  const [file = ''] = readdirSync(join(newFolder, code));
  const app: PhoneApp = {
    sources,
    platform,
    bundle: join(folder, code, file),
    config: JSON.parse(runExpo('config', '--type', 'public', '--json')),
    linked: readLinkedModules(platform),
  };
  writeFileSync(join(newFolder, 'app.json'), JSON.stringify(app));
  mkdirSync('build/phone', { recursive: true });
  rmSync(folder, { recursive: true, force: true });
  renameSync(newFolder, folder);
  return app;
}

function runExpo(...values: string[]): string {
  const { status, stdout, stderr } = spawnSync('node_modules/.bin/expo', values, { encoding: 'utf8', maxBuffer: 1e9 });
  if (status !== 0) throw new Error(`The build failed:\n${stdout}\n${stderr}`);
  return stdout;
}
