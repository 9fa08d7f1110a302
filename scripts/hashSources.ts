import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** One text for all that a build is made from: these folders, and the settings at the project's root. */
export function hashSources(folders: string[]): string {
  const files = [
    ...folders.flatMap((folder) =>
      readdirSync(folder, { recursive: true, withFileTypes: true })
        .filter((entry) => entry.isFile() && !entry.name.includes('.test.'))
        .map((entry) => join(entry.parentPath, entry.name)),
    ),
    ...readdirSync('.').filter((file) => /^\.env|\.(js|json|ts)$/.test(file)),
  ];
  const hash = createHash('sha1');
  for (const file of files.sort()) hash.update(file).update(readFileSync(file));
  return hash.digest('hex');
}
