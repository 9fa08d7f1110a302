import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { subscribeToAppState } from '@/platform/appState';
import type { KeepAwake } from './types';

const WAKE_LOCK_TAG = 'app';
const noop = () => undefined;

const releaseWakeLock = () => deactivateKeepAwake(WAKE_LOCK_TAG).catch(noop);

/**
 * Releases the previous lock first. On Android, the lock belongs to the activity's window, which may be recreated;
 * `expo-keep-awake` would assume that the new window still has it.
 */
const acquireWakeLock = () =>
  releaseWakeLock()
    .then(() => activateKeepAwakeAsync(WAKE_LOCK_TAG))
    .catch(noop);

export const keepAwake: KeepAwake = () => {
  acquireWakeLock();
  // Lock again when the app becomes active, because Android may run the code before the window exists.
  const stop = subscribeToAppState((appState) => {
    if (appState === 'active') acquireWakeLock();
  });
  return () => {
    stop();
    releaseWakeLock();
  };
};
