import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createStore } from '@/data/store/createStore';
import { KeyboardAccessoryProvider } from '@/ui/inputs/KeyboardAccessoryProvider';
import { RootChoiceProvider } from '@/ui/navigation/rootChoice';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { MiddlewareNetworkLoadingNative } from './gates/MiddlewareNetworkLoadingNative';
import { MiddlewareVersionValidationNative } from './gates/MiddlewareVersionValidationNative';
import { MiddlewareSettingGet } from './middlewares/MiddlewareSettingGet';
import { NavigationContainerNative } from './NavigationContainerNative';
import { IntlProviderNative } from './providers/IntlProviderNative';
import { PersistorProvider } from './providers/PersistorProvider';
import { PlatformLook } from './providers/PlatformLook';
import { MiddlewareRequestCache, RequestCacheProvider } from './providers/RequestCacheProvider';
import { RootsNative } from './roots/RootsNative';

const store = createStore();

/**
 * From outside in: what every screen relies on, then the gates that hold the screens back until the texts,
 * the stored state and the network's record are there, then the screens.
 */
export function App() {
  return (
    <RequestCacheProvider>
      <Provider store={store}>
        <ThemeProviderNative>
          <IntlProviderNative>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <NavigationContainerNative>
                <KeyboardAccessoryProvider>
                  <PersistorProvider>
                    <RootChoiceProvider>
                      <MiddlewareNetworkLoadingNative>
                        <MiddlewareVersionValidationNative>
                          <MiddlewareRequestCache />
                          <MiddlewareSettingGet />
                          <RootsNative />
                        </MiddlewareVersionValidationNative>
                      </MiddlewareNetworkLoadingNative>
                    </RootChoiceProvider>
                  </PersistorProvider>
                </KeyboardAccessoryProvider>
              </NavigationContainerNative>
              <PlatformLook />
            </SafeAreaProvider>
          </IntlProviderNative>
        </ThemeProviderNative>
      </Provider>
    </RequestCacheProvider>
  );
}
