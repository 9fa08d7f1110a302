import { createContext, runInContext } from 'node:vm';
import type { AppRuntime, LogEntryKind, Realm } from './AppRuntime';

export interface LogEntry {
  kind: LogEntryKind;
  text: string;
}

type Callback = (...values: unknown[]) => unknown;

const stringifyLogValue = (value: unknown) =>
  typeof value === 'string' ? value : ((value as Error)?.stack ?? JSON.stringify(value) ?? String(value));

/** Creates a JavaScript realm with the globals that React Native expects of Hermes. */
export function createAppRuntime() {
  const log: LogEntry[] = [];
  const report = (kind: LogEntryKind, what: unknown) => void log.push({ kind, text: stringifyLogValue(what) });
  const context = createContext({});
  const realm: Realm = runInContext('globalThis', context);

  const copyToRealm = (value: unknown): unknown => {
    if (value instanceof Promise)
      return new realm.Promise((resolve, reject) => value.then((result) => resolve(copyToRealm(result)), reject));
    if (Array.isArray(value)) return realm.Array.from(value, copyToRealm);
    if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value;
    return realm.Object.fromEntries(Object.entries(value).map(([key, part]) => [key, copyToRealm(part)]));
  };

  const callables: Record<string, () => Record<string, Callback>> = {};
  /** Logs errors of the app's callbacks, so that they don't end the simulator. */
  const guard =
    (work: Callback): Callback =>
    (...values) => {
      try {
        return work(...values);
      } catch (error) {
        report('error', error);
        return undefined;
      }
    };
  const emit = guard((name, event) => callables.RCTDeviceEventEmitter?.().emit?.(name, copyToRealm(event)));
  const print =
    (kind: LogEntryKind) =>
    (...values: unknown[]) =>
      report(kind, values.map(stringifyLogValue).join(' '));

  const timers = createTimers(guard);
  /** Offset of the phone's clock to that of this computer, in milliseconds. */
  const ahead = { time: 0 };
  const advanceClock = (duration: number) => {
    ahead.time += duration;
    timers.pass(duration);
  };

  Object.assign(realm, {
    global: realm,
    // Makes Reanimated use its JavaScript implementation.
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
    queueMicrotask: (work: Callback) => queueMicrotask(guard(work)),
    setTimeout: timers.setTimeout,
    setInterval: timers.setInterval,
    setImmediate: (work: Callback, ...values: unknown[]) => timers.setTimeout(work, 0, ...values),
    requestAnimationFrame: (work: Callback) => timers.setTimeout(() => work(performance.now()), FRAME_DURATION),
    clearTimeout: timers.clear,
    clearInterval: timers.clear,
    clearImmediate: timers.clear,
    cancelAnimationFrame: timers.clear,
    nativeLoggingHook: (text: string, level: number) =>
      report((['log', 'log', 'warning'] as const)[level] ?? 'error', text),
    nativeRuntimeScheduler: createScheduler(timers.setTimeout),
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$isRuntimeReady: () => true,
    RN$registerCallableModule(name: string, make: () => Record<string, Callback>) {
      callables[name] = make;
    },
    RN$handleException(error: unknown) {
      report('error', error);
      return true;
    },
  });

  realm.now = () => Date.now() + ahead.time;
  runInContext(mockDateScript, context);

  const runtime: AppRuntime = { realm, copyToRealm, report, emit };
  return { runtime, context, log, timers, advanceClock };
}

/** Script that replaces `Date` in the app's realm. */
const mockDateScript = `{
  const { now, Date: RealDate } = globalThis;
  delete globalThis.now;
  globalThis.Date = class Date extends RealDate {
    static now = now;
    constructor(...values) {
      super(...(values.length > 0 ? values : [now()]));
    }
  };
}`;

const FRAME_DURATION = 16;
/** Maximum delay of timers that the simulator waits for before it considers the app idle. */
const MAX_SHORT_DELAY = 350;

interface Timer {
  isSoon: boolean;
  end: () => void;
  /** Advances the clock for this timer. */
  pass?: (duration: number) => void;
}

function createTimers(guard: (work: Callback) => Callback) {
  const running = new Map<number, Timer>();
  let lastId = 0;
  let isOff = false;
  return {
    setTimeout(work: Callback, delay = 0, ...values: unknown[]) {
      lastId += 1;
      const id = lastId;
      if (isOff) return id;
      const start = (wait: number) => {
        const due = Date.now() + wait;
        const end = startTimer(() => {
          running.delete(id);
          guard(work)(...values);
        }, wait);
        const pass = (duration: number) => {
          end();
          start(Math.max(due - Date.now() - duration, 0));
        };
        running.set(id, { isSoon: wait <= MAX_SHORT_DELAY, end, pass });
      };
      start(delay);
      return id;
    },
    setInterval(work: Callback, delay = 0, ...values: unknown[]) {
      lastId += 1;
      if (isOff) return lastId;
      const timer = setInterval(guard(work), delay, ...values);
      running.set(lastId, { isSoon: false, end: () => clearInterval(timer) });
      return lastId;
    },
    clear(id: number) {
      running.get(id)?.end();
      running.delete(id);
    },
    /** Advances the clock. Timers that are due by then run at once. */
    pass(duration: number) {
      for (const timer of [...running.values()]) timer.pass?.(duration);
    },
    /** Stops all timers, and ignores new ones that late callbacks of native modules would start. */
    turnOff() {
      isOff = true;
      for (const { end } of running.values()) end();
      running.clear();
    },
    /** Whether any timer with a short delay is pending. */
    isBusy: () => [...running.values()].some(({ isSoon }) => isSoon),
  };
}

/** Starts a timer. Returns a function that cancels it. */
function startTimer(work: Callback, wait: number): () => void {
  if (wait > 0) {
    const timer = setTimeout(work, wait);
    return () => clearTimeout(timer);
  }
  // `setTimeout` in Node.js takes at least a millisecond, which would slow React's work down.
  const immediate = setImmediate(work);
  return () => clearImmediate(immediate);
}

/** Mocks React's scheduler: runs tasks in order, regardless of their priority. */
function createScheduler(setTimer: (work: Callback) => number) {
  interface Task {
    work?: Callback;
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
    unstable_scheduleCallback(_priority: number, work: Callback) {
      const task: Task = { work };
      setTimer(() => run(task));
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
