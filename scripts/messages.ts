/**
 * Extracts the English texts of the code to the translation files, and prints the texts that translators should review.
 * A changed text keeps its old translations and its exceptions from the translation checks. With `--check`, only
 * reports whether the English file is up to date.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import type { Translations } from '../src/i18n/translations';
import { deriveMessageId } from './deriveMessageId';

const translationsFolder = 'src/i18n/translations';
const rulesFolder = 'src/i18n/languageRules';
const englishFile = `${translationsFolder}/en.json`;

/**
 * Returns the English texts as JSON, sorted by id. Fails if two texts have the same id, or if a text isn't a literal.
 */
function extractMessages(): string {
  const sources = ['src/**/*.ts', 'src/**/*.tsx', 'server/**/*.ts'];
  const { status, stdout } = spawnSync(
    'formatjs',
    ['extract', ...sources, '--ignore', '**/*.test.*', '--format', 'simple', '--throws'],
    { encoding: 'utf8', stdio: ['ignore', 'pipe', 'inherit'] },
  );
  if (status !== 0) process.exit(1);
  return stdout;
}

function findMessageProblems([id, text]: [string, string]): string[] {
  const faults = [];
  if (!id.includes('-') && id !== deriveMessageId(text))
    faults.push(`The id "${id}" was written by hand, so it needs a hyphen.`);
  // An apostrophe before a brace would escape it.
  if (/[{}]/.test(text.replaceAll(/(?<!')\{\w+\}/g, '')))
    faults.push(`Only plain {arguments} are supported, not "${text}". Use \`formatPlural\` for plurals.`);
  return faults;
}

/** Returns the similarity of two texts by their common letter pairs, from 0 to 1. */
function getTextSimilarity(one: string, other: string): number {
  const [pairs, otherPairs] = [one, other].map((text) => new Set(Array.from(text, (_, at) => text.slice(at, at + 2))));
  return (2 * [...pairs!].filter((pair) => otherPairs!.has(pair)).length) / (pairs!.size + otherPairs!.size);
}

/**
 * Returns the previous id of each text. For a changed text, that is the id of the most similar one that was removed.
 */
function findPreviousIds(before: Translations, english: Translations): Record<string, string | undefined> {
  const gone = Object.keys(before).filter((id) => !(id in english));
  const findReplaced = (text: string) =>
    gone
      .map((id) => ({ id, likeness: getTextSimilarity(before[id]!, text) }))
      .filter(({ likeness }) => likeness > 0.5)
      .sort((one, other) => other.likeness - one.likeness)[0]?.id;
  return Object.fromEntries(Object.entries(english).map(([id, text]) => [id, id in before ? id : findReplaced(text)]));
}

function updateTranslations(before: Translations, english: Translations, oldIds: ReturnType<typeof findPreviousIds>) {
  const ids = Object.keys(english);
  const catalogs = readdirSync(translationsFolder)
    .filter((fileName) => fileName !== 'en.json')
    .map((fileName) => {
      const file = `${translationsFolder}/${fileName}`;
      const old: Translations = JSON.parse(readFileSync(file, 'utf8'));
      const texts = Object.fromEntries(ids.map((id) => [id, old[id] ?? old[oldIds[id] ?? '']]));
      writeFileSync(file, `${JSON.stringify(texts, null, 2)}\n`);
      return { fileName, texts };
    });

  for (const id of ids) {
    const oldText = before[oldIds[id] ?? ''];
    if (oldText === english[id] && catalogs.every(({ texts }) => texts[id])) continue;
    console.log(`\n${id}: ${english[id]}`);
    if (oldText) console.log(`  previously: ${oldText}`);
    for (const { fileName, texts } of catalogs) console.log(`  ${fileName}: ${texts[id] ?? 'MISSING'}`);
  }
}

/** Shortens a text for a comment. */
const shorten = (text: string) => (text.length > 80 ? `${text.slice(0, 79)}…` : text);

/**
 * Replaces the ids of changed texts in the language rules. Each id is on its own line, so that the changes of several
 * people merge, with its English text as a comment.
 */
function updateLanguageRules(before: Translations, english: Translations, oldIds: ReturnType<typeof findPreviousIds>) {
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

/** Returns the ids of texts that lack a translation in any language. */
function findUntranslated(english: Translations): string[] {
  const catalogs = readdirSync(translationsFolder).map((fileName) =>
    readFileSync(`${translationsFolder}/${fileName}`, 'utf8'),
  );
  const translated: Translations[] = catalogs.map((text) => JSON.parse(text));
  return Object.keys(english).filter((id) => translated.some((each) => !each[id]));
}

const englishJson = extractMessages();
const english: Translations = JSON.parse(englishJson);
const problems = Object.entries(english).flatMap(findMessageProblems);
const previousMessages = readFileSync(englishFile, 'utf8');

if (!process.argv.includes('--check')) {
  const oldIds = findPreviousIds(JSON.parse(previousMessages), english);
  updateTranslations(JSON.parse(previousMessages), english, oldIds);
  updateLanguageRules(JSON.parse(previousMessages), english, oldIds);
  writeFileSync(englishFile, englishJson);
} else if (previousMessages !== englishJson) problems.push(`${englishFile} is out of date: run "npm run messages".`);
else {
  const untranslated = findUntranslated(english);
  if (untranslated.length > 0) console.log(`Warning: translations are missing for ${untranslated.join(', ')}.`);
}

for (const fault of problems) console.error(fault);
process.exitCode = problems.length && 1;
