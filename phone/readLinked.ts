import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** What the installed Expo packages register on the native side of a system. */
export interface Linked {
  /** The names of each module's functions. */
  modules: Record<string, string[]>;
  /** What their views take and tell. */
  attributes: string[];
  events: string[];
}

/** Read from the native sources, so that the app finds on this phone what it would find on a real one. */
export function readLinked(system: 'android' | 'ios'): Linked {
  const output = execFileSync('node_modules/.bin/expo-modules-autolinking', ['resolve', '-p', system, '--json']);
  const packages: { packageName: string }[] = JSON.parse(output.toString()).modules;
  const linked: Linked = { modules: {}, attributes: [], events: [] };
  for (const source of packages.flatMap(({ packageName }) => readSources(packageName, system))) {
    const findAll = (pattern: RegExp) => [...source.matchAll(pattern)].map(([, name]) => name!);
    const functions = findAll(/\b(?:Static)?(?:Async)?(?:Function|Constant|Property)(?:<[^>]*>)?\(\s*"(\w+)"/g);
    for (const name of findAll(/\bName\(("\w+"|\w+)\)/g)) linked.modules[readText(name, source)] = functions;
    linked.attributes.push(...findAll(/\bProp(?:<[^(]+>)?\(\s*"(\w+)"/g));
    linked.events.push(...findAll(/"(on[A-Z]\w+)"/g));
  }
  return linked;
}

/** A text in quotes, or the constant that stands for it. */
const readText = (text: string, source: string): string =>
  /"(\w+)"/.exec(text)?.[1] ?? new RegExp(`\\b${text}\\b[^=\n]*=\\s*"(\\w+)"`).exec(source)?.[1] ?? text;

function readSources(packageName: string, system: 'android' | 'ios'): string[] {
  const folder = join('node_modules', packageName);
  const ending = system === 'ios' ? '.swift' : '.kt';
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith(ending))
    .map((file) => readFileSync(join(folder, file), 'utf8'));
}
