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

// Hide inactive tabs in browsers as well. Otherwise, Tab would focus their elements.
if (Platform.OS === 'web') enableScreens();

/** Gives the first page time to render. */
const OTHER_TABS_RENDER_DELAY = 1000;

/**
 * Renders the active tab first and the others after a delay, so that switching is instant. The tab bar is part of each
 * tab's first page, see `TabStack`.
 */
export function TabsHome() {
  const [lazy, setLazy] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setLazy(false), OTHER_TABS_RENDER_DELAY);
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
