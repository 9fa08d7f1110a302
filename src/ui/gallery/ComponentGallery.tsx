import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, Suspense } from 'react';
import { IntlProvider } from 'react-intl';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { ScreenDefinition } from '@/ui/navigation/createScreen';
import { getScreenOptions, modalScreenOptions } from '@/ui/navigation/screenOptions';
import { sharedModals } from '@/ui/navigation/sharedModals';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageWidthProvider } from '@/ui/pages/PageWidthProvider';
import { ButtonFullAndroid } from '@/ui/rows/ButtonFullAndroid';
import { ThemeProviderNative, useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { galleryGroups } from './galleryGroups';

const Stack = createNativeStackNavigator();

/** Page for developers that shows all UI components in their states. */
export default function ComponentGallery() {
  return (
    <SafeAreaProvider>
      <ThemeProviderNative>
        <IntlProvider locale="en">
          <PageWidthProvider>
            <GalleryNavigator />
          </PageWidthProvider>
        </IntlProvider>
      </ThemeProviderNative>
    </SafeAreaProvider>
  );
}

function GalleryNavigator() {
  const theme = useThemeNative();
  const colors = { ...DefaultTheme.colors, background: theme.background, card: theme.surface, text: theme.onSurface };

  return (
    <NavigationContainer theme={{ ...DefaultTheme, colors }}>
      <Stack.Navigator
        screenOptions={getScreenOptions(theme)}
        screenLayout={({ children }) => <Suspense fallback={<PageBodyLoading />}>{children}</Suspense>}
      >
        <Stack.Screen name="Gallery" component={GalleryHome} options={{ title: 'Gallery' }} />
        {Object.entries(galleryGroups).map(([title, group]) => (
          <Stack.Screen key={title} name={title} component={group} options={{ title }} />
        ))}
        <Stack.Group screenOptions={modalScreenOptions}>
          {Object.entries<ScreenDefinition<never>>(sharedModals).map(([name, { component, options }]) => (
            <Stack.Screen key={name} name={name} component={component as () => ReactNode} options={options} />
          ))}
        </Stack.Group>
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function GalleryHome({ navigation }: { navigation: { navigate: (name: string) => void } }) {
  return (
    <PageBodyScrollView>
      {Object.keys(galleryGroups).map((title) => (
        <ButtonFullAndroid key={title} label={title} isSmallAndroid onTap={() => navigation.navigate(title)} />
      ))}
    </PageBodyScrollView>
  );
}
