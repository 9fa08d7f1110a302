import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { useIsAppActive } from './useIsAppActive';

/** Whether somebody may be looking at the page: no other one covers it, and the app is in front. */
export function useIsPageVisible(): boolean {
  const isAppActive = useIsAppActive();
  // A kiosk has no pages that could cover one another.
  const navigation = useContext(NavigationContext);
  const subscribe = (onChange: () => void) => {
    const stopFocus = navigation?.addListener('focus', onChange);
    const stopBlur = navigation?.addListener('blur', onChange);
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  };
  const isFocused = useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
  return isAppActive && isFocused;
}
