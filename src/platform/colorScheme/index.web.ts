import { useSyncExternalStore } from 'react';
import type { UseColorScheme } from './types';

const QUERY = '(prefers-color-scheme: dark)';

/**
 * Only for its `change` event. `readScheme` uses another `MediaQueryList`, because the event isn't fired on one whose
 * `matches` was read just before.
 */
const changes = matchMedia(QUERY);

function subscribe(onChange: () => void) {
  changes.addEventListener('change', onChange);
  return () => changes.removeEventListener('change', onChange);
}

const readScheme = () => (matchMedia(QUERY).matches ? 'dark' : 'light');

export const useColorScheme: UseColorScheme = () => useSyncExternalStore(subscribe, readScheme);
