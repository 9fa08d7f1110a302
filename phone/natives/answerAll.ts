import type { Outside } from '../Outside';
import { SharedObject } from './expoClasses';

export type Answers = Record<string, unknown>;

const isClassName = (name: string) => /^[A-Z]/.test(name);

/**
 * A native module with these answers, which become the app's own values. It takes its other functions as well, answers
 * nothing, and says so in the log.
 */
export function answerAll(
  name: string,
  answers: Answers,
  { adopt, report }: Outside,
  /** The functions that the module has, where they are known. */
  functions?: string[],
): object {
  return new Proxy(answers, {
    has: () => true,
    get(target, key) {
      if (typeof key !== 'string' || key === 'then' || key === 'toJSON') return Reflect.get(target, key);
      const answer = target[key];
      if (typeof answer === 'function' && !isClassName(key))
        return (...values: unknown[]) => adopt(answer.apply(target, values));
      if (key in target) return adopt(answer);
      if (key === 'getConstants') return () => adopt({});
      if (isClassName(key)) {
        target[key] = class extends SharedObject {};
        return target[key];
      }
      if (functions && !functions.includes(key)) return undefined;
      return (...values: unknown[]) => {
        report('call', `${name}.${key}`);
        const callback = values.find((value) => typeof value === 'function') as ((answer: boolean) => void) | undefined;
        if (/^(is|get)/.test(key)) callback?.(false);
        return key.endsWith('Async') ? adopt(Promise.resolve()) : undefined;
      };
    },
  });
}
