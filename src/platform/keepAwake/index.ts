import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { subscribeAppState } from '@/platform/appState';
import type { KeepAwake } from './types';

const TAG = 'app';
const ignore = () => undefined;

const releaseWakeLock = () => deactivateKeepAwake(TAG).catch(ignore);

/**
 * Releases the previous lock first. On Android, the lock belongs to the activity's window, which may be recreated;
 * `expo-keep-awake` would assume that the new window still has it.
 */
const acquireWakeLock = () =>
  releaseWakeLock()
    .then(() => activateKeepAwakeAsync(TAG))
    .catch(ignore);

export const keepAwake: KeepAwake = () => {
  acquireWakeLock();
  // Lock again when the app becomes active, because Android may run the code before the window exists.
  const stop = subscribeAppState((appState) => {
    if (appState === 'active') acquireWakeLock();
  });
  return () => {
    stop();
    releaseWakeLock();
  };
};
