import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pages, tabModals } from '@/app/routes';
import { BottomTabs } from '@/app/tabBar/BottomTabs';
import type { ScreenDefinition } from '@/ui/navigation/createScreen';
import { type PagePattern, TABS, type TabName } from '@/ui/navigation/pages';
import { getScreenOptions, modalScreenOptions } from '@/ui/navigation/screenOptions';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getPageId } from './getPageId';
import { PageLayout } from './PageLayout';

const Stack = createNativeStackNavigator();

const patterns = Object.values(TABS).flatMap((tab): readonly PagePattern[] => tab.patterns);

interface TabStackProps {
  tab: TabName;
  homeOptions?: NativeStackNavigationOptions;
  /** Wraps the first page of the tab. */
  HomeBackground?: ComponentType<{ children: ReactNode }>;
}

/** A tab: the first page with the tab bar, and the stack of pages above it. */
export function TabStack({ tab, homeOptions, HomeBackground = Fragment }: TabStackProps) {
  const theme = useThemeNative();
  const { home } = TABS[tab];

  const getScreenProps = (pattern: PagePattern) => ({
    name: pattern,
    component: pages[pattern].component as () => ReactNode,
    getId: ({ params }: { params?: object }) => getPageId(pattern, params as Record<string, unknown>),
  });

  return (
    <Stack.Navigator
      initialRouteName={home}
      screenOptions={getScreenOptions(theme)}
      screenLayout={(props) => <PageLayout {...props} />}
    >
      <Stack.Screen
        {...getScreenProps(home)}
        options={{ ...pages[home].options, ...homeOptions }}
        layout={(props) => (
          <View style={styles.fill}>
            <HomeBackground>
              <PageLayout {...props} />
            </HomeBackground>
            <BottomTabs tab={tab} />
          </View>
        )}
      />
      {patterns.map((pattern) => (
        <Stack.Screen key={pattern} {...getScreenProps(pattern)} options={pages[pattern].options} />
      ))}
      <Stack.Group screenOptions={modalScreenOptions}>
        {Object.entries<ScreenDefinition<never>>(tabModals).map(([name, { component, options }]) => (
          <Stack.Screen key={name} name={name} component={component as () => ReactNode} options={options} />
        ))}
      </Stack.Group>
    </Stack.Navigator>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
