import { captureSession, SignedOutError } from './session';

const latest = new Map<string, Promise<unknown>>();

/** Runs work with the same key one after the other. Work that waits when the user signs out is cancelled. */
export function runSequentially<Result>(key: string, work: () => Promise<Result>): Promise<Result> {
  const earlier = latest.get(key);
  const session = captureSession();
  const next = () => {
    if (session.hasEnded()) throw new SignedOutError();
    return work();
  };
  const running = earlier ? earlier.then(next, next) : work();
  latest.set(key, running);
  const forget = () => {
    if (latest.get(key) === running) latest.delete(key);
  };
  running.then(forget, forget);
  return running;
}
