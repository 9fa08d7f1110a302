import type { AppRuntime } from '../AppRuntime';
import { SharedObject } from './expoClasses';

export type NativeModuleMembers = Record<string, unknown>;

const isClassName = (name: string) => /^[A-Z]/.test(name);

/** Functions that all modules with events have. */
const eventFunctionPattern = /^(addListener|removeListeners)$/;

/**
 * Creates a mock of a native module from some members. Its other functions return undefined and are logged, so that
 * missing mocks are noticed. Return values are copied into the app's realm.
 */
export function createMockModule(
  name: string,
  answers: NativeModuleMembers,
  { copyToRealm, report }: AppRuntime,
  /** Names of the module's functions, if known. */
  functions: string[] = [],
): object {
  const has = (key: string) => key in answers || functions.length === 0 || functions.includes(key);
  return new Proxy(answers, {
    has: (_, key) => typeof key === 'string' && has(key),
    get(_, key) {
      if (typeof key !== 'string' || key === 'then' || key === 'toJSON') return Reflect.get(answers, key);
      const answer = answers[key];
      if (typeof answer === 'function' && !isClassName(key))
        return (...values: unknown[]) => copyToRealm(answer.apply(answers, values));
      if (key in answers) return copyToRealm(answer);
      if (isClassName(key)) {
        answers[key] = class extends SharedObject {};
        return answers[key];
      }
      if (!has(key)) return undefined;
      return () => {
        if (!eventFunctionPattern.test(key)) report('call', `${name}.${key}`);
        return key.endsWith('Async') ? copyToRealm(Promise.resolve()) : undefined;
      };
    },
  });
}
