/**
 * Writes the English texts of the code to the catalog that translators work from;
 * with `--check` it only tells whether the catalog is up to date.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { deriveMessageId } from './deriveMessageId';

const catalogFile = 'src/i18n/catalogs/en.json';

/** The catalog as JSON, sorted by id. Fails where one id has two texts, or a text is put together at run time. */
function extractCatalog(): string {
  const sources = ['src/**/*.ts', 'src/**/*.tsx', 'server/**/*.ts'];
  const { status, stdout } = spawnSync(
    'formatjs',
    ['extract', ...sources, '--ignore', '**/*.test.*', '--format', 'simple', '--throws'],
    { encoding: 'utf8', stdio: ['ignore', 'pipe', 'inherit'] },
  );
  if (status !== 0) process.exit(1);
  return stdout;
}

function findFaults([id, text]: [string, string]): string[] {
  const faults = [];
  if (!id.includes('-') && id !== deriveMessageId(text))
    faults.push(`The id "${id}" is given by hand and needs a hyphen.`);
  // An apostrophe before a brace would make plain text of the argument.
  if (/[{}]/.test(text.replaceAll(/(?<!')\{\w+\}/g, ''))) faults.push(`Not a plain {argument} in "${text}".`);
  return faults;
}

const catalog = extractCatalog();
const faults = Object.entries<string>(JSON.parse(catalog)).flatMap(findFaults);

if (!process.argv.includes('--check')) writeFileSync(catalogFile, catalog);
else if (!existsSync(catalogFile) || readFileSync(catalogFile, 'utf8') !== catalog)
  faults.push(`${catalogFile} is out of date: run "npm run messages".`);

for (const fault of faults) console.error(fault);
process.exitCode = faults.length && 1;
