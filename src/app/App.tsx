import { use } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { setAppStore } from '@/data/api/session';
import { createStore } from '@/data/store/createStore';
import { startPersistor } from '@/data/store/persistor';
import { TouchEventBoundary } from '@/platform/crashReports';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { device } from '@/platform/device';
import { storage } from '@/platform/storage';
import { KeyboardAccessoryProvider } from '@/ui/inputs/KeyboardAccessoryProvider';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { createCrashReportStoreEnhancer } from './createCrashReportStoreEnhancer';
import { prefetchOperatorNetwork } from './gates/fetchOperatorNetwork';
import { MiddlewareNetworkLoadingNative } from './gates/MiddlewareNetworkLoadingNative';
import { MiddlewareVersionValidationNative } from './gates/MiddlewareVersionValidationNative';
import { MiddlewareAmplitude } from './middlewares/MiddlewareAmplitude';
import { MiddlewareNotificationBadge } from './middlewares/MiddlewareNotificationBadge';
import { MiddlewareSentry } from './middlewares/MiddlewareSentry';
import { MiddlewareSettingGet } from './middlewares/MiddlewareSettingGet';
import { NavigationContainerNative } from './NavigationContainerNative';
import { PageErrorBoundaryNative } from './pages/PageErrorBoundaryNative';
import { AppBackground } from './providers/AppBackground';
import { IntlProviderNative, loadIntl } from './providers/IntlProviderNative';
import { PersistorProvider } from './providers/PersistorProvider';
import { ThemedDialogHost } from './providers/ThemedDialogHost';
import { RootsNative } from './roots/RootsNative';

const store = createStore([createCrashReportStoreEnhancer()]);
setAppStore(store);
/** Resolves when the persisted state has been restored. */
const persistorPromise = startPersistor(store, storage);
persistorPromise.then(() => prefetchOperatorNetwork(store));

/**
 * From the outside in: providers that every screen needs, gates that wait for the network's record, and the screens.
 * Phones show the splash screen until the translations and the persisted state are loaded.
 */
export function App() {
  // Suspend here, at the root: `use` rerenders the suspended component from the start.
  use(loadIntl(device.getTimezoneId()));
  const persistor = use(persistorPromise);
  return (
    <TouchEventBoundary>
      <Provider store={store}>
        <ThemeProviderNative>
          <AppBackground>
            <IntlProviderNative>
              <SafeAreaProvider initialMetrics={initialWindowMetrics}>
                <NavigationContainerNative>
                  <KeyboardAccessoryProvider>
                    <PersistorProvider persistor={persistor}>
                      <ErrorBoundary renderError={(retry) => <PageErrorBoundaryNative resetError={retry} />}>
                        <MiddlewareNetworkLoadingNative>
                          <MiddlewareVersionValidationNative>
                            <MiddlewareAmplitude />
                            <MiddlewareNotificationBadge />
                            <MiddlewareSentry />
                            <MiddlewareSettingGet />
                            <RootsNative />
                          </MiddlewareVersionValidationNative>
                        </MiddlewareNetworkLoadingNative>
                      </ErrorBoundary>
                    </PersistorProvider>
                  </KeyboardAccessoryProvider>
                </NavigationContainerNative>
                <ThemedDialogHost />
              </SafeAreaProvider>
            </IntlProviderNative>
          </AppBackground>
        </ThemeProviderNative>
      </Provider>
    </TouchEventBoundary>
  );
}
