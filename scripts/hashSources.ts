import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { readBuildSettings } from '../buildSettings';

/**
 * Returns a hash of everything that a build depends on: the given folders, `patches/`, the files in the root folder and
 * the settings.
 */
export function hashSources(folders: string[]): string {
  const files = [
    ...[...folders, 'patches'].filter(existsSync).flatMap((folder) =>
      readdirSync(folder, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile() && !entry.name.includes('.test.'))
        .map((entry) => join(entry.parentPath, entry.name)),
    ),
    ...readdirSync('.').filter((file) => /\.(js|json|ts)$/.test(file)),
  ];
  const hash = createHash('sha1').update(JSON.stringify(readBuildSettings(process.env)));
  for (const file of files.sort()) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}
