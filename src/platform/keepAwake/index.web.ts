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
  // Browsers release the lock when the page is hidden.
  document.addEventListener('visibilitychange', request, { signal: ending.signal });

  return () => {
    ending.abort();
    lock?.release();
  };
};
