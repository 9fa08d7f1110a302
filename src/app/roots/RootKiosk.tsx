import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useEffect } from 'react';
import { PageLayout } from '@/app/navigators/PageLayout';
import { kiosks } from '@/features/kiosks/routes';
import { blockBackButton } from '@/platform/backButton';
import { keepAwake } from '@/platform/keepAwake';
import { hideNotifications } from '@/platform/pushMessages';
import { hideSystemBars } from '@/platform/systemBars';
import { AppStateListener } from '@/ui/device/AppStateListener';
import type { RootChoice } from '@/ui/navigation/activeKiosk';
import { getScreenOptions, modalScreenOptions } from '@/ui/navigation/screenOptions';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

const Stack = createNativeStackNavigator();

/** Kiosk mode for a tablet on a wall or at the reception: always on, in full screen, without a way to leave it. */
export function RootKiosk({ name, passProps }: RootChoice) {
  const theme = useThemeNative();
  const kiosk = kiosks[name];

  useEffect(keepAwake, []);
  useEffect(blockBackButton, []);
  useEffect(hideSystemBars, []);
  // Hide notifications, which are for the administrator who has started the kiosk.
  useEffect(() => {
    hideNotifications().catch(() => undefined);
  }, []);

  return (
    <>
      <AppStateListener onAppStateActive={hideSystemBars} />
      <Stack.Navigator
        screenOptions={{ ...getScreenOptions(theme), autoHideHomeIndicator: true, gestureEnabled: false }}
        // Don't wait for the location, because these screens must work offline.
        screenLayout={({ children }) => <PageLayout>{children}</PageLayout>}
      >
        <Stack.Screen
          name={kiosk.name}
          component={kiosk.page.component as () => ReactNode}
          initialParams={passProps}
          options={{ headerShown: false }}
        />
        <Stack.Group screenOptions={modalScreenOptions}>
          {Object.entries(kiosk.modals).map(([modalName, { component, options }]) => (
            <Stack.Screen key={modalName} name={modalName} component={component as () => ReactNode} options={options} />
          ))}
        </Stack.Group>
      </Stack.Navigator>
    </>
  );
}
