import { randomUUID } from 'node:crypto';
import type { AppRuntime } from '../AppRuntime';
import type { PersistentState } from '../PersistentState';
import type { LinkedModules } from '../readLinkedModules';
import { createMockModule, type NativeModuleMembers } from './createMockModule';
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './expoClasses';

interface NativeModulesOptions {
  coreModules: Record<string, NativeModuleMembers>;
  expoModules: Record<string, NativeModuleMembers>;
  linked: LinkedModules;
  memory: PersistentState;
}

/** Modules that only development builds have. */
const developmentModulePattern = /^(DevSettings|DevMenu|DevLoadingView|EXDevLauncher|ReactDevTools\w+)$/;

/**
 * Returns a function that looks up native modules: React Native's own, and the two that install those of Expo and
 * Nitro.
 */
export function createNativeModuleGetter(
  { coreModules, expoModules, linked, memory }: NativeModulesOptions,
  runtime: AppRuntime,
) {
  const { realm, copyToRealm } = runtime;
  const made = new Map<string, object>();
  const families: Record<string, NativeModuleMembers> = {
    ExpoModulesCore: { installModules: () => installExpoModules(expoModules, linked, runtime) },
    NitroModules: { install: () => installNitroModules(memory, runtime) },
    WorkletsModule: {
      start: () => undefined,
      /** Accepts worklets without running them, so native-thread animations have no effect. */
      installTurboModule() {
        realm.__workletsModuleProxy = new Proxy({}, { get: (_, name) => () => copyToRealm({ name }) });
        return true;
      },
    },
  };

  return (name: string) => {
    const functions = linked.coreModules[name];
    if (developmentModulePattern.test(name) || !(functions || families[name])) return null;
    if (!made.has(name))
      made.set(name, createMockModule(name, coreModules[name] ?? families[name] ?? {}, runtime, functions));
    return made.get(name);
  };
}

function installExpoModules(
  expoModules: Record<string, NativeModuleMembers>,
  linked: LinkedModules,
  runtime: AppRuntime,
) {
  const made = new Map<string, object>();
  const get = (_: object, name: string | symbol) => {
    if (typeof name !== 'string' || !linked.expoModules[name]) return undefined;
    if (!made.has(name)) {
      const answers = Object.assign(new NativeModule(), expoModules[name]) as unknown as NativeModuleMembers;
      made.set(name, createMockModule(name, answers, runtime, linked.expoModules[name]));
    }
    return made.get(name);
  };
  const viewConfig = {
    validAttributes: Object.fromEntries(linked.attributes.map((name) => [name, true])),
    directEventTypes: Object.fromEntries(
      linked.events.map((name) => [`top${name.slice(2)}`, { registrationName: name }]),
    ),
  };
  const expo = {
    ...{ EventEmitter, NativeModule, SharedObject, SharedRef },
    modules: new Proxy({}, { get, has: () => true }),
    getViewConfig: () => viewConfig,
    uuidv4: randomUUID,
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
  };
  Object.assign(runtime.realm, { expo });
}

/** Mocks the Nitro modules, which are those of the MMKV storage. */
function installNitroModules(memory: PersistentState, runtime: AppRuntime) {
  const openStore = ({ id }: { id: string }) => {
    const store = memory.stores.get(id) ?? new Map<string, unknown>();
    memory.stores.set(id, store);
    const get = (key: string) => store.get(key);
    const answers = {
      id,
      getString: get,
      getNumber: get,
      getBoolean: get,
      contains: (key: string) => store.has(key),
      remove: (key: string) => store.delete(key),
      set: (key: string, value: unknown) => void store.set(key, value),
      getAllKeys: () => [...store.keys()],
      clearAll: () => store.clear(),
      // Nothing else writes to the storage, so there are no changes to report.
      checkContentChanged: () => undefined,
      addOnValueChangedListener: () => ({ remove: () => undefined }),
    };
    return createMockModule('MMKV', answers, runtime);
  };
  const objects: Record<string, object> = {
    MMKVFactory: {
      initializeMMKV: () => undefined,
      createMMKV: openStore,
      existsMMKV: (id: string) => memory.stores.has(id),
    },
    MMKVPlatformContext: { getBaseDirectory: () => '/stores', getAppGroupDirectory: () => undefined },
  };
  runtime.realm.NitroModulesProxy = {
    version: '0.37.2',
    createHybridObject: (name: string) => objects[name] ?? createMockModule(name, {}, runtime),
    hasHybridObject: () => true,
  };
}
