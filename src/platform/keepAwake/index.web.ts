import type { KeepAwake } from './types';

export const keepAwake: KeepAwake = () => {
  const ending = new AbortController();
  let lock: WakeLockSentinel | undefined;

  const request = async () => {
    if (document.hidden) return;
    lock = await navigator.wakeLock?.request('screen').catch(() => undefined);
    if (ending.signal.aborted) lock?.release();
  };
  request();
  // The browser takes the lock back whenever the page is hidden.
  document.addEventListener('visibilitychange', request, { signal: ending.signal });

  return () => {
    ending.abort();
    lock?.release();
  };
};
