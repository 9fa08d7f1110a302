import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { MiddlewareNavigation } from './MiddlewareNavigation';
import { StackAccount } from './StackAccount';
import { StackChats } from './StackChats';
import { StackLocations } from './StackLocations';
import { StackNotifications } from './StackNotifications';

const Tabs = createBottomTabNavigator();

// As on phones: otherwise the tab key leads through the tabs that are out of view.
if (Platform.OS === 'web') enableScreens();

/** By then the first page shows what it has. */
const OTHER_TABS_DELAY = 1000;

/**
 * The tab in view is drawn first and the others soon after, so that a switch shows them at once. The bar belongs to the
 * first page of each tab: see `TabStack`.
 */
export function TabsHome() {
  const [lazy, setLazy] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setLazy(false), OTHER_TABS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <MiddlewareNavigation />
      <Tabs.Navigator screenOptions={{ headerShown: false, lazy }} tabBar={() => null}>
        <Tabs.Screen name="TabLocations" component={StackLocations} />
        <Tabs.Screen name="TabChats" component={StackChats} />
        <Tabs.Screen name="TabNotifications" component={StackNotifications} />
        <Tabs.Screen name="TabAccount" component={StackAccount} />
      </Tabs.Navigator>
    </>
  );
}
