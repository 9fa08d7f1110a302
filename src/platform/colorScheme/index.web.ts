import { useSyncExternalStore } from 'react';
import type { UseColorScheme } from './types';

const QUERY = '(prefers-color-scheme: dark)';

/** Nobody reads this one: what is read just before its event has no event any more. */
const changes = matchMedia(QUERY);

function subscribe(onChange: () => void) {
  changes.addEventListener('change', onChange);
  return () => changes.removeEventListener('change', onChange);
}

const readScheme = () => (matchMedia(QUERY).matches ? 'dark' : 'light');

export const useColorScheme: UseColorScheme = () => useSyncExternalStore(subscribe, readScheme);
