import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Platform } from './buildPhoneApp';

/** Functions by name of the native module. */
export type FunctionsByModule = Record<string, string[]>;

/** Native modules of React Native and the installed packages on one system. */
export interface LinkedModules {
  coreModules: FunctionsByModule;
  expoModules: FunctionsByModule;
  /** Props and events of the views in Expo's packages. */
  attributes: string[];
  events: string[];
}

/** Reads the native modules from the sources, so that the simulator has the same as a real phone. */
export const readLinkedModules = (platform: Platform): LinkedModules => ({
  coreModules: readCoreModules(platform),
  ...readExpoModules(platform),
});

/** Parses the module definitions in Expo's Kotlin or Swift sources. */
function readExpoModules(platform: Platform): Omit<LinkedModules, 'coreModules'> {
  const packages: { packageName: string }[] = resolvePackages('resolve', platform).modules;
  const linked: Omit<LinkedModules, 'coreModules'> = { expoModules: {}, attributes: [], events: [] };
  const isNative = (file: string) => file.endsWith(platform === 'ios' ? '.swift' : '.kt');
  for (const { packageName } of packages)
    for (const { source } of readSources(join('node_modules', packageName), isNative)) {
      const functions = findNames(
        source,
        /\b(?:Static)?(?:Async)?(?:Function|Constant|Property)(?:<[^>]*>)?\(\s*"(\w+)"/g,
      );
      for (const name of findNames(source, /\bName\(("\w+"|\w+)\)/g))
        linked.expoModules[resolveStringConstant(name, source)] = functions;
      linked.attributes.push(...findNames(source, /\bProp(?:<[^(]+>)?\(\s*"(\w+)"/g));
      linked.events.push(...findNames(source, /"(on[A-Z]\w+)"/g));
    }
  return linked;
}

/**
 * Parses the JavaScript specs of all other modules, and keeps those that the system's native sources implement. Some
 * modules have no spec, only a name.
 */
function readCoreModules(platform: Platform): FunctionsByModule {
  const packages: { root: string }[] = Object.values(resolvePackages('react-native-config', platform).dependencies);
  const isDeclaration = (file: string) => /\/Native\w+\.(js|ts)$/.test(file);
  // `FBReactNativeSpec` is generated from all specs, whether they are implemented or not.
  const ofOtherSystem =
    platform === 'ios' ? /\/(android|ReactAndroid|FBReactNativeSpec)\// : /\/(ios|apple|React|Libraries)\//;
  const isNative = (file: string) =>
    (platform === 'ios' ? /\.(h|mm?|swift)$/ : /\.(h|java|kt)$/).test(file) && !ofOtherSystem.test(file);

  const modules: FunctionsByModule = {};
  const implemented = new Set<string>();
  const declarations: { file: string; source: string }[] = [];
  for (const { root } of [{ root: 'node_modules/react-native' }, ...packages]) {
    declarations.push(...readSources(root, isDeclaration));
    for (const { source } of readSources(root, isNative)) {
      for (const name of findNames(source, /\b(Native\w+?)(?:Cxx)?Spec(?![a-z])/g)) implemented.add(name);
      for (const name of findNames(source, moduleNamePattern)) modules[name] = [];
    }
  }
  for (const { file, source } of declarations) {
    const [name] = findNames(source, /\bTurboModuleRegistry\s*\.get\w*<\w+>\(\s*['"](\w+)/g);
    if (name && implemented.has(basename(file).replace(/(Spec)?\.\w+$/, '')))
      modules[name] = findNames(source, /^ {2}[+]?(?:readonly )?(\w+)\??:? ?(?=[(<])/gm);
  }
  return modules;
}

const moduleNamePattern =
  /(?:\bMODULE_NAME = "|\bRCT_EXTERN_MODULE\(|@implementation (?:RCT)?(?=\w+[^@]*\bRCT_EXPORT_MODULE\(\)))(\w+)/g;

const findNames = (source: string, pattern: RegExp) => [...source.matchAll(pattern)].map(([, name]) => name!);

/** Returns the value of a string literal, or of the constant with this name. */
const resolveStringConstant = (text: string, source: string): string =>
  /"(\w+)"/.exec(text)?.[1] ?? new RegExp(`\\b${text}\\b[^=\n]*=\\s*"(\\w+)"`).exec(source)?.[1] ?? text;

const resolvePackages = (command: string, platform: Platform) =>
  JSON.parse(
    execFileSync('node_modules/.bin/expo-modules-autolinking', [command, '--platform', platform, '--json']).toString(),
  );

const readSources = (folder: string, isWanted: (file: string) => boolean) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((file) => join(folder, file))
    .filter(isWanted)
    .map((file) => ({ file, source: readFileSync(file, 'utf8') }));
