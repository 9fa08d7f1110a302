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
// Follows the navigator through the browser's history from its first step on.
import '@/platform/backKey';
import { buildSettings } from '@/platform/buildSettings';
import { useColorScheme } from '@/platform/colorScheme';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { linking } from './links/linking';
import { useIncomingLinks } from './links/useIncomingLinks';
import { useOpenScreens } from './useOpenScreens';
import { useScreenViews } from './useScreenViews';

// Screens hand callbacks to the modal screens that they open, and the navigation state is never stored.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** The one navigation container: it knows the app's links, gives the navigators their colours and reports screens. */
export function NavigationContainerNative({ children }: { children: ReactNode }) {
  const navigation = useNavigationContainerRef<ParamListBase>();
  const openKeptLink = useIncomingLinks(navigation);
  const logScreenView = useScreenViews(navigation);
  const noteOpenScreens = useOpenScreens(navigation);

  return (
    <NavigationContainer
      ref={navigation}
      linking={linking}
      theme={useNavigationTheme()}
      documentTitle={{ formatter: (options) => options?.title || buildSettings.appName }}
      onReady={() => {
        noteOpenScreens();
        openKeptLink();
      }}
      onStateChange={() => {
        noteOpenScreens();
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
