import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';

const store = legacy_createStore(() => ({}));
const Tabs = createBottomTabNavigator();
const Stack = createNativeStackNavigator();

/** Baseline: an app with one page in one tab, using the same libraries as the real one at startup. */
function BlankApp() {
  return (
    <Provider store={store}>
      <IntlProvider locale="en">
        <SafeAreaProvider>
          <NavigationContainer>
            <Tabs.Navigator screenOptions={{ headerShown: false }}>
              <Tabs.Screen name="Tab" component={BlankStack} />
            </Tabs.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </IntlProvider>
    </Provider>
  );
}

function BlankStack() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Page" component={BlankPage} />
    </Stack.Navigator>
  );
}

function BlankPage() {
  return <Text>Nothing here</Text>;
}

registerRootComponent(BlankApp);
