import { useSyncExternalStore } from 'react';
import type { UseColorScheme } from './types';

const DARK_MODE_QUERY = '(prefers-color-scheme: dark)';

/**
 * Only for its `change` event. `getCurrentScheme` uses another `MediaQueryList`, because the event isn't fired on one whose
 * `matches` was read just before.
 */
const darkModeQueryList = matchMedia(DARK_MODE_QUERY);

function subscribe(onChange: () => void) {
  darkModeQueryList.addEventListener('change', onChange);
  return () => darkModeQueryList.removeEventListener('change', onChange);
}

const getCurrentScheme = () => (matchMedia(DARK_MODE_QUERY).matches ? 'dark' : 'light');

export const useColorScheme: UseColorScheme = () => useSyncExternalStore(subscribe, getCurrentScheme);
