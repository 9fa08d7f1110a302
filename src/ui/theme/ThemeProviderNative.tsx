import { createContext, type ReactNode, useContext } from 'react';
import { useColorScheme } from '@/platform/colorScheme';
import { getThemeDefaultByScheme, type ThemeNative } from './themeNative';

const ThemeContext = createContext<ThemeNative | null>(null);

/** Follows the system between light and dark. */
export function ThemeProviderNative({ children }: { children: ReactNode }) {
  const theme = getThemeDefaultByScheme(useColorScheme());
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** The colours to draw with; the light ones outside the provider, as in a test of one component. */
export function useThemeNative(): ThemeNative {
  return useContext(ThemeContext) ?? getThemeDefaultByScheme('light');
}
