import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { MiddlewareNavigation } from './MiddlewareNavigation';
import { StackAccount } from './StackAccount';
import { StackChats } from './StackChats';
import { StackLocations } from './StackLocations';
import { StackNotifications } from './StackNotifications';

const Tabs = createBottomTabNavigator();

/**
 * All four tabs are there from the start, so that a switch shows them at once and links reach those that the tab bar
 * hides. The bar belongs to the first page of each tab: see `TabStack`.
 */
export function TabsHome() {
  return (
    <>
      <MiddlewareNavigation />
      <Tabs.Navigator screenOptions={{ headerShown: false, lazy: false }} tabBar={() => null}>
        <Tabs.Screen name="TabLocations" component={StackLocations} />
        <Tabs.Screen name="TabChats" component={StackChats} />
        <Tabs.Screen name="TabNotifications" component={StackNotifications} />
        <Tabs.Screen name="TabAccount" component={StackAccount} />
      </Tabs.Navigator>
    </>
  );
}
