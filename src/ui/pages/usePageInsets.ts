import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** What keeps the content of a scrolling page clear of notches and of the system's bars. */
export function usePageInsets() {
  const { left, right, bottom } = useSafeAreaInsets();
  return {
    /** For the scrolling view. */
    sides: { marginLeft: left, marginRight: right },
    /** Room after the content: it scrolls through below the bar. iOS adds it by itself. */
    end: Platform.OS === 'ios' ? 0 : bottom,
  };
}
