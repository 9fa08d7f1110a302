import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';
import { useIsAppActive } from './useIsAppActive';

/** Whether the page is visible: the app is in the foreground, and no other page covers this one. */
export function useIsPageVisible(): boolean {
  const isAppActive = useIsAppActive();
  // Undefined in kiosks, where no page can cover another.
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
