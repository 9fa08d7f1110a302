import { useIsFocused } from '@react-navigation/native';
import { useIsAppActive } from './useIsAppActive';

/** Whether somebody may be looking at the page: no other one covers it, and the app is in front. */
export function useIsPageInFront(): boolean {
  const isAppActive = useIsAppActive();
  const isFocused = useIsFocused();
  return isAppActive && isFocused;
}
