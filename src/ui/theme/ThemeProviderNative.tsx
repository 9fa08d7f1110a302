import { createContext, type ReactNode, useContext } from 'react';
import { useColorScheme } from '@/platform/colorScheme';
import { getThemeDefaultByScheme, type ThemeNative } from './themeNative';

const ThemeContext = createContext<ThemeNative | null>(null);

/** Provides the light or dark theme, depending on the system. */
export function ThemeProviderNative({ children }: { children: ReactNode }) {
  const theme = getThemeDefaultByScheme(useColorScheme());
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** Returns the theme's colours. Without a provider, as in component tests, returns the light theme. */
export function useThemeNative(): ThemeNative {
  return useContext(ThemeContext) ?? getThemeDefaultByScheme('light');
}
