import type { Outside } from '../Outside';
import { SharedObject } from './expoClasses';

export type Answers = Record<string, unknown>;

const isClassName = (name: string) => /^[A-Z]/.test(name);

/** What every module that sends events has. */
const eventFunctions = /^(addListener|removeListeners)$/;

/**
 * A native module with these answers, which become the app's own values. It has its other functions as well, answers
 * nothing there, and says so in the log.
 */
export function answerAll(
  name: string,
  answers: Answers,
  { adopt, report }: Outside,
  /** The functions that the module has, where they are known. */
  functions: string[] = [],
): object {
  const has = (key: string) => key in answers || functions.length === 0 || functions.includes(key);
  return new Proxy(answers, {
    has: (_, key) => typeof key === 'string' && has(key),
    get(_, key) {
      if (typeof key !== 'string' || key === 'then' || key === 'toJSON') return Reflect.get(answers, key);
      const answer = answers[key];
      if (typeof answer === 'function' && !isClassName(key))
        return (...values: unknown[]) => adopt(answer.apply(answers, values));
      if (key in answers) return adopt(answer);
      if (isClassName(key)) {
        answers[key] = class extends SharedObject {};
        return answers[key];
      }
      if (!has(key)) return undefined;
      return () => {
        if (!eventFunctions.test(key)) report('call', `${name}.${key}`);
        return key.endsWith('Async') ? adopt(Promise.resolve()) : undefined;
      };
    },
  });
}
