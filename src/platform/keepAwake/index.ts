import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { subscribeAppState } from '@/platform/appState';
import type { KeepAwake } from './types';

const TAG = 'app';
const ignore = () => undefined;

const letGo = () => deactivateKeepAwake(TAG).catch(ignore);

/**
 * What Android keeps awake is the app's window, and it makes that anew at times. The library can't let go of one that is
 * gone, and takes the next one for kept as well, unless it lets go of that first.
 */
const hold = () =>
  letGo()
    .then(() => activateKeepAwakeAsync(TAG))
    .catch(ignore);

export const keepAwake: KeepAwake = () => {
  hold();
  // The app's code may be there before its window.
  const stop = subscribeAppState((appState) => {
    if (appState === 'active') hold();
  });
  return () => {
    stop();
    letGo();
  };
};
