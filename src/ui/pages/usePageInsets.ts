import { useContext } from 'react';
import { Platform } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const noInsets = { left: 0, right: 0, bottom: 0 };

/** What notches and the system's bars cover; nothing outside the provider, as in a test of one component. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? noInsets;

/** What keeps the content of a scrolling page clear of notches and of the system's bars. */
export function usePageInsets() {
  const { left, right, bottom } = useInsets();
  return {
    /** For the scrolling view. */
    sides: { marginLeft: left, marginRight: right },
    /** Room after the content: it scrolls through below the bar. iOS adds it by itself. */
    end: Platform.OS === 'ios' ? 0 : bottom,
  };
}
