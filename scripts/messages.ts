/**
 * Writes the English texts of the code to the catalog that translators work from. What is known of a text stays with it
 * when it changes: its translations, and the exceptions that the language rules make for it. What a translator has to
 * look at is printed. With `--check` it only tells whether the English catalog is up to date.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { Catalog } from '../src/i18n/catalogs';
import { deriveMessageId } from './deriveMessageId';

const catalogFolder = 'src/i18n/catalogs';
const rulesFolder = 'src/i18n/languageRules';
const englishFile = `${catalogFolder}/en.json`;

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
  if (/[{}]/.test(text.replaceAll(/(?<!')\{\w+\}/g, '')))
    faults.push(`Only plain {arguments} are supported, not "${text}". Use \`formatPlural\` for plurals.`);
  return faults;
}

/** From 0 for texts without a common pair of letters to 1 for equal ones. */
function compare(one: string, other: string): number {
  const [pairs, otherPairs] = [one, other].map((text) => new Set(Array.from(text, (_, at) => text.slice(at, at + 2))));
  return (2 * [...pairs!].filter((pair) => otherPairs!.has(pair)).length) / (pairs!.size + otherPairs!.size);
}

/** By the id of each text the one under which it was known until now: that of the text which it most likely replaces. */
function findOldIds(before: Catalog, english: Catalog): Record<string, string | undefined> {
  const gone = Object.keys(before).filter((id) => !(id in english));
  const findReplaced = (text: string) =>
    gone
      .map((id) => ({ id, likeness: compare(before[id]!, text) }))
      .filter(({ likeness }) => likeness > 0.5)
      .sort((one, other) => other.likeness - one.likeness)[0]?.id;
  return Object.fromEntries(Object.entries(english).map(([id, text]) => [id, id in before ? id : findReplaced(text)]));
}

function updateTranslations(before: Catalog, english: Catalog, oldIds: ReturnType<typeof findOldIds>) {
  const ids = Object.keys(english);
  const catalogs = readdirSync(catalogFolder)
    .filter((fileName) => fileName !== 'en.json')
    .map((fileName) => {
      const file = `${catalogFolder}/${fileName}`;
      const old: Catalog = JSON.parse(readFileSync(file, 'utf8'));
      const texts = Object.fromEntries(ids.map((id) => [id, old[id] ?? old[oldIds[id] ?? '']]));
      writeFileSync(file, `${JSON.stringify(texts, null, 2)}\n`);
      return { fileName, texts };
    });

  for (const id of ids) {
    const oldText = before[oldIds[id] ?? ''];
    if (oldText === english[id] && catalogs.every(({ texts }) => texts[id])) continue;
    console.log(`\n${id}: ${english[id]}`);
    if (oldText) console.log(`  until now: ${oldText}`);
    for (const { fileName, texts } of catalogs) console.log(`  ${fileName}: ${texts[id] ?? 'MISSING'}`);
  }
}

/** Long enough to recognize the text. */
const shorten = (text: string) => (text.length > 80 ? `${text.slice(0, 79)}…` : text);

/**
 * Replaces the ids of changed texts in the language rules. Each id is on its own line, so that the changes of several
 * people merge, with its English text as a comment.
 */
function updateLanguageRules(before: Catalog, english: Catalog, oldIds: ReturnType<typeof findOldIds>) {
  const findNewIds = (oldId: string) => Object.keys(english).filter((id) => oldIds[id] === oldId);
  const sortLines = (lines: string) => `${[...new Set(lines.trimEnd().split('\n'))].sort().join('\n')}\n`;
  for (const fileName of readdirSync(rulesFolder)) {
    const file = `${rulesFolder}/${fileName}`;
    const rules = readFileSync(file, 'utf8')
      .replaceAll(/('[\w+/-]+',) \/\/ .*/g, '$1')
      .replaceAll(/'([\w+/-]+)'(?!:),?\s*/g, (mention, id: string) => {
        const ids = id in english ? [id] : id in before ? findNewIds(id) : undefined;
        return ids ? ids.map((each) => `\n'${each}',\n`).join('') : mention;
      })
      .replaceAll(/\n{2,}(?=')/g, '\n')
      .replaceAll(/(^'[\w+/-]+',\n)+/gm, sortLines)
      .replaceAll(/^'([\w+/-]+)',$/gm, (line, id: string) => `${line} // ${shorten(english[id] ?? '')}`);
    writeFileSync(file, rules);
  }
  execFileSync('biome', ['format', '--write', rulesFolder], { stdio: 'ignore' });
}

/** Texts without a translation in at least one language. */
function findUntranslated(english: Catalog): string[] {
  const catalogs = readdirSync(catalogFolder).map((fileName) => readFileSync(`${catalogFolder}/${fileName}`, 'utf8'));
  const translated: Catalog[] = catalogs.map((text) => JSON.parse(text));
  return Object.keys(english).filter((id) => translated.some((each) => !each[id]));
}

const catalog = extractCatalog();
const english: Catalog = JSON.parse(catalog);
const faults = Object.entries(english).flatMap(findFaults);
const before = readFileSync(englishFile, 'utf8');

if (!process.argv.includes('--check')) {
  const oldIds = findOldIds(JSON.parse(before), english);
  updateTranslations(JSON.parse(before), english, oldIds);
  updateLanguageRules(JSON.parse(before), english, oldIds);
  writeFileSync(englishFile, catalog);
} else if (before !== catalog) faults.push(`${englishFile} is out of date: run "npm run messages".`);
else {
  const untranslated = findUntranslated(english);
  if (untranslated.length > 0) console.log(`Warning: translations are missing for ${untranslated.join(', ')}.`);
}

for (const fault of faults) console.error(fault);
process.exitCode = faults.length && 1;
