import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useEffect } from 'react';
import { PageLayout } from '@/app/navigators/PageLayout';
import { kiosks } from '@/features/kiosks/routes';
import { holdBackKey } from '@/platform/backKey';
import { keepAwake } from '@/platform/keepAwake';
import { holdBackNotifications } from '@/platform/pushMessages';
import { hideSystemBars } from '@/platform/systemBars';
import { AppStateListener } from '@/ui/device/AppStateListener';
import type { RootChoice } from '@/ui/navigation/rootChoice';
import { getScreenOptions } from '@/ui/navigation/screenOptions';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

const Stack = createNativeStackNavigator();

/** A tablet on a wall or at a reception: always on, with nothing else on its screen and no way out of it. */
export function RootKiosk({ name, passProps }: RootChoice) {
  const theme = useThemeNative();
  const kiosk = kiosks[name];

  useEffect(keepAwake, []);
  useEffect(holdBackKey, []);
  useEffect(hideSystemBars, []);
  // Those of the administrator who has started the kiosk are for nobody who stands before it.
  useEffect(() => {
    holdBackNotifications().catch(() => undefined);
  }, []);

  return (
    <>
      <AppStateListener onAppStateActive={hideSystemBars} />
      <Stack.Navigator
        screenOptions={{ ...getScreenOptions(theme), autoHideHomeIndicator: true, gestureEnabled: false }}
        // Unlike the app's own, these screens don't wait for their location: they must show without a connection.
        screenLayout={({ children }) => <PageLayout>{children}</PageLayout>}
      >
        <Stack.Screen
          name={kiosk.name}
          component={kiosk.page.component as () => ReactNode}
          initialParams={passProps}
          options={{ headerShown: false }}
        />
        <Stack.Group screenOptions={{ presentation: 'modal' }}>
          {Object.entries(kiosk.modals).map(([modalName, { component, options }]) => (
            <Stack.Screen key={modalName} name={modalName} component={component as () => ReactNode} options={options} />
          ))}
        </Stack.Group>
      </Stack.Navigator>
    </>
  );
}
