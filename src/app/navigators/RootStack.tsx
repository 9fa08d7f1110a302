import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { modals } from '@/app/routes';
import type { ScreenDefinition } from '@/ui/navigation/createScreen';
import { getScreenOptions, modalScreenOptions } from '@/ui/navigation/screenOptions';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { PageLayout } from './PageLayout';
import { TabsHome } from './TabsHome';

const Stack = createNativeStackNavigator();

/** The tabs, and the modal screens that any page can open by name. */
export function RootStack() {
  const theme = useThemeNative();
  return (
    <Stack.Navigator screenOptions={getScreenOptions(theme)}>
      <Stack.Screen name="TabsHome" component={TabsHome} options={{ headerShown: false }} />
      <Stack.Group screenOptions={modalScreenOptions} screenLayout={(props) => <PageLayout {...props} />}>
        {Object.entries<ScreenDefinition<never>>(modals).map(([name, { component, options }]) => (
          <Stack.Screen key={name} name={name} component={component as () => ReactNode} options={options} />
        ))}
      </Stack.Group>
    </Stack.Navigator>
  );
}
