import { createContext, runInContext } from 'node:vm';
import type { EntryKind, Outside, Realm } from './Outside';

export interface LogEntry {
  kind: EntryKind;
  text: string;
}

type Work = (...values: unknown[]) => unknown;

const toText = (value: unknown) =>
  typeof value === 'string' ? value : ((value as Error)?.stack ?? JSON.stringify(value) ?? String(value));

/** A JavaScript engine as phones have it, empty but for what React Native counts on. */
export function createOutside() {
  const log: LogEntry[] = [];
  const report = (kind: EntryKind, what: unknown) => void log.push({ kind, text: toText(what) });
  const context = createContext({});
  const realm: Realm = runInContext('globalThis', context);

  const adopt = (value: unknown): unknown => {
    if (value instanceof Promise)
      return new realm.Promise((resolve, reject) => value.then((result) => resolve(adopt(result)), reject));
    if (Array.isArray(value)) return realm.Array.from(value, adopt);
    if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
    return realm.Object.fromEntries(Object.entries(value).map(([key, part]) => [key, adopt(part)]));
  };

  const callables: Record<string, () => Record<string, Work>> = {};
  /** An error in the app's code ends that piece of work, and not the phone. */
  const guard =
    (work: Work): Work =>
    (...values) => {
      try {
        return work(...values);
      } catch (error) {
        report('error', error);
        return undefined;
      }
    };
  const emit = guard((name, event) => callables.RCTDeviceEventEmitter?.().emit?.(name, adopt(event)));
  const print =
    (kind: EntryKind) =>
    (...values: unknown[]) =>
      report(kind, values.map(toText).join(' '));

  const start =
    (begin: typeof setTimeout | typeof setInterval) =>
    (work: Work, delay?: number, ...values: unknown[]) =>
      Number(begin(guard(work), delay, ...values));
  const stop = (id?: number) => clearTimeout(id);
  const setTimer = start(setTimeout);

  Object.assign(realm, {
    global: realm,
    // Reanimated then does without its native part.
    jest: {},
    console: {
      log: print('log'),
      info: print('log'),
      debug: print('log'),
      warn: print('warning'),
      error: print('error'),
    },
    performance: { now: () => performance.now() },
    TextEncoder,
    queueMicrotask: (work: Work) => queueMicrotask(guard(work)),
    setTimeout: setTimer,
    setInterval: start(setInterval),
    setImmediate: (work: Work, ...values: unknown[]) => setTimer(work, 0, ...values),
    requestAnimationFrame: (work: Work) => setTimer(() => work(performance.now()), 16),
    clearTimeout: stop,
    clearInterval: stop,
    clearImmediate: stop,
    cancelAnimationFrame: stop,
    nativeLoggingHook: (text: string, level: number) =>
      report((['log', 'log', 'warning'] as const)[level] ?? 'error', text),
    nativeRuntimeScheduler: createScheduler(guard),
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$isRuntimeReady: () => true,
    RN$registerCallableModule(name: string, make: () => Record<string, Work>) {
      callables[name] = make;
    },
    RN$handleException(error: unknown) {
      report('error', error);
      return true;
    },
  });

  const outside: Outside = { realm, adopt, report, emit };
  return { outside, context, log };
}

/** React's work in the order in which it comes, whatever its priority. */
function createScheduler(guard: (work: Work) => Work) {
  interface Task {
    work?: Work;
  }
  const run = (task: Task) => {
    let work: unknown = task.work;
    task.work = undefined;
    while (typeof work === 'function') work = work(false);
  };
  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback(_priority: number, work: Work) {
      const task: Task = { work };
      setTimeout(
        guard(() => run(task)),
        0,
      );
      return task;
    },
    unstable_cancelCallback(task: Task) {
      task.work = undefined;
    },
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => undefined,
    unstable_now: () => performance.now(),
  };
}
