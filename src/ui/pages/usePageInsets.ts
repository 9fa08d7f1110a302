import { useContext } from 'react';
import { Platform } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const noInsets = { left: 0, right: 0, bottom: 0 };

/** Returns the safe area insets. They are 0 without a provider, as in component tests. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? noInsets;

/** Returns the insets that keep the content of a scrolling page inside of the safe area. */
export function usePageInsets() {
  const { left, right, bottom } = useInsets();
  return {
    /** Margins of the scroll view. */
    sides: { marginLeft: left, marginRight: right },
    /**
     * Height of a spacer after the content, because the content scrolls behind the system's navigation bar. iOS adds it
     * by itself.
     */
    end: Platform.OS === 'ios' ? 0 : bottom,
  };
}
