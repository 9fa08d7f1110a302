import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { System } from './buildPhoneApp';

/** The names of native modules, each with its functions. */
export type Modules = Record<string, string[]>;

/** What the native side of a system has: that of React Native itself and of the installed packages. */
export interface Linked {
  coreModules: Modules;
  expoModules: Modules;
  /** What the views of Expo's packages take and tell. */
  attributes: string[];
  events: string[];
}

/** Read from the native sources, so that the app finds on this phone what it would find on a real one. */
export const readLinked = (system: System): Linked => ({
  coreModules: readCoreModules(system),
  ...readExpoModules(system),
});

/** Expo's modules describe themselves in their native source. */
function readExpoModules(system: System): Omit<Linked, 'coreModules'> {
  const packages: { packageName: string }[] = resolvePackages('resolve', system).modules;
  const linked: Omit<Linked, 'coreModules'> = { expoModules: {}, attributes: [], events: [] };
  const isNative = (file: string) => file.endsWith(system === 'ios' ? '.swift' : '.kt');
  for (const { packageName } of packages)
    for (const { source } of readSources(join('node_modules', packageName), isNative)) {
      const functions = findAll(
        source,
        /\b(?:Static)?(?:Async)?(?:Function|Constant|Property)(?:<[^>]*>)?\(\s*"(\w+)"/g,
      );
      for (const name of findAll(source, /\bName\(("\w+"|\w+)\)/g))
        linked.expoModules[readText(name, source)] = functions;
      linked.attributes.push(...findAll(source, /\bProp(?:<[^(]+>)?\(\s*"(\w+)"/g));
      linked.events.push(...findAll(source, /"(on[A-Z]\w+)"/g));
    }
  return linked;
}

/**
 * All others are declared in JavaScript, and a system has those whose declaration its native sources implement. A few
 * only say their name there.
 */
function readCoreModules(system: System): Modules {
  const packages: { root: string }[] = Object.values(resolvePackages('react-native-config', system).dependencies);
  const isDeclaration = (file: string) => /\/Native\w+\.(js|ts)$/.test(file);
  // `FBReactNativeSpec` is made from all declarations, whatever becomes of them.
  const ofOtherSystem =
    system === 'ios' ? /\/(android|ReactAndroid|FBReactNativeSpec)\// : /\/(ios|apple|React|Libraries)\//;
  const isNative = (file: string) =>
    (system === 'ios' ? /\.(h|mm?|swift)$/ : /\.(h|java|kt)$/).test(file) && !ofOtherSystem.test(file);

  const modules: Modules = {};
  const implemented = new Set<string>();
  const declarations: { file: string; source: string }[] = [];
  for (const { root } of [{ root: 'node_modules/react-native' }, ...packages]) {
    declarations.push(...readSources(root, isDeclaration));
    for (const { source } of readSources(root, isNative)) {
      for (const name of findAll(source, /\b(Native\w+?)(?:Cxx)?Spec(?![a-z])/g)) implemented.add(name);
      for (const name of findAll(source, ownName)) modules[name] = [];
    }
  }
  for (const { file, source } of declarations) {
    const [name] = findAll(source, /\bTurboModuleRegistry\s*\.get\w*<\w+>\(\s*['"](\w+)/g);
    if (name && implemented.has(basename(file).replace(/(Spec)?\.\w+$/, '')))
      modules[name] = findAll(source, /^ {2}[+]?(?:readonly )?(\w+)\??:? ?(?=[(<])/gm);
  }
  return modules;
}

const ownName =
  /(?:\bMODULE_NAME = "|\bRCT_EXTERN_MODULE\(|@implementation (?:RCT)?(?=\w+[^@]*\bRCT_EXPORT_MODULE\(\)))(\w+)/g;

const findAll = (source: string, pattern: RegExp) => [...source.matchAll(pattern)].map(([, name]) => name!);

/** A text in quotes, or the constant that stands for it. */
const readText = (text: string, source: string): string =>
  /"(\w+)"/.exec(text)?.[1] ?? new RegExp(`\\b${text}\\b[^=\n]*=\\s*"(\\w+)"`).exec(source)?.[1] ?? text;

const resolvePackages = (command: string, system: System) =>
  JSON.parse(
    execFileSync('node_modules/.bin/expo-modules-autolinking', [command, '--platform', system, '--json']).toString(),
  );

const readSources = (folder: string, isWanted: (file: string) => boolean) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => join(folder, file))
    .filter(isWanted)
    .map((file) => ({ file, source: readFileSync(file, 'utf8') }));
