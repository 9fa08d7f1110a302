import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, Suspense } from 'react';
import { modals } from '@/app/routes';
import type { Screen } from '@/ui/navigation/screen';
import { getScreenOptions } from '@/ui/navigation/screenOptions';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { TabsHome } from './TabsHome';

const Stack = createNativeStackNavigator();

/** The tabs, and above them the modal screens that any page may open by name. */
export function RootStack() {
  const theme = useThemeNative();
  return (
    <Stack.Navigator
      screenOptions={getScreenOptions(theme)}
      screenLayout={({ children }) => <Suspense fallback={<PageBodyLoading />}>{children}</Suspense>}
    >
      <Stack.Screen name="TabsHome" component={TabsHome} options={{ headerShown: false }} />
      <Stack.Group screenOptions={{ presentation: 'modal' }}>
        {Object.entries<Screen<never>>(modals).map(([name, { component, options }]) => (
          <Stack.Screen key={name} name={name} component={component as () => ReactNode} options={options} />
        ))}
      </Stack.Group>
    </Stack.Navigator>
  );
}
