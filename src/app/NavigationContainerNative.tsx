import {
  DarkTheme,
  DefaultTheme,
  NavigationContainer,
  type ParamListBase,
  type Theme,
  useNavigationContainerRef,
} from '@react-navigation/native';
import type { ReactNode } from 'react';
import { LogBox } from 'react-native';
// Import it first, because it patches the browser's history before the navigator uses it.
import '@/platform/backButton';
import { buildSettings } from '@/platform/buildSettings';
import { useColorScheme } from '@/platform/colorScheme';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { linking } from './links/linking';
import { useIncomingLinks } from './links/useIncomingLinks';
import { updateOpenScreenKeys } from './updateOpenScreenKeys';
import { useScreenViewLogger } from './useScreenViewLogger';

// Callbacks as parameters of modal screens are fine, since the navigation state is never persisted.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** Navigation container with deep links, the theme's colours and analytics of screen views. */
export function NavigationContainerNative({ children }: { children: ReactNode }) {
  const navigation = useNavigationContainerRef<ParamListBase>();
  const openKeptLink = useIncomingLinks(navigation);
  const logScreenView = useScreenViewLogger(navigation);

  return (
    <NavigationContainer
      ref={navigation}
      linking={linking}
      theme={useNavigationTheme()}
      documentTitle={{ formatter: (options) => options?.title || buildSettings.appName }}
      onReady={() => {
        updateOpenScreenKeys(navigation);
        openKeptLink();
      }}
      onStateChange={() => {
        updateOpenScreenKeys(navigation);
        logScreenView();
      }}
    >
      {children}
    </NavigationContainer>
  );
}

function useNavigationTheme(): Theme {
  const theme = useThemeNative();
  const base = useColorScheme() === 'dark' ? DarkTheme : DefaultTheme;
  return {
    ...base,
    colors: {
      ...base.colors,
      background: theme.background,
      border: theme.surfaceVariant,
      card: theme.surface,
      primary: theme.primary,
      text: theme.onSurface,
    },
  };
}
