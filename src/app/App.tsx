import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { connectSession } from '@/data/api/session';
import { createStore } from '@/data/store/createStore';
import { TouchBoundary } from '@/platform/crashReports';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { KeyboardAccessoryProvider } from '@/ui/inputs/KeyboardAccessoryProvider';
import { RootChoiceProvider } from '@/ui/navigation/rootChoice';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { createCrashReportStoreEnhancer } from './createCrashReportStoreEnhancer';
import { MiddlewareNetworkLoadingNative } from './gates/MiddlewareNetworkLoadingNative';
import { MiddlewareVersionValidationNative } from './gates/MiddlewareVersionValidationNative';
import { MiddlewareAmplitude } from './middlewares/MiddlewareAmplitude';
import { MiddlewareNotificationBadge } from './middlewares/MiddlewareNotificationBadge';
import { MiddlewareSentry } from './middlewares/MiddlewareSentry';
import { MiddlewareSettingGet } from './middlewares/MiddlewareSettingGet';
import { NavigationContainerNative } from './NavigationContainerNative';
import { PageErrorBoundaryNative } from './pages/PageErrorBoundaryNative';
import { AppBackground } from './providers/AppBackground';
import { IntlProviderNative } from './providers/IntlProviderNative';
import { PersistorProvider } from './providers/PersistorProvider';
import { PlatformLook } from './providers/PlatformLook';
import { MiddlewareRequestCache, RequestCacheProvider } from './providers/RequestCacheProvider';
import { RootsNative } from './roots/RootsNative';

const store = createStore([createCrashReportStoreEnhancer()]);
connectSession(store);

/**
 * From outside in: what every screen relies on, then the gates that hold the screens back until the texts,
 * the stored state and the network's record are there, then the screens.
 */
export function App() {
  return (
    <RequestCacheProvider>
      <TouchBoundary>
        <Provider store={store}>
          <ThemeProviderNative>
            <AppBackground>
              <IntlProviderNative>
                <SafeAreaProvider initialMetrics={initialWindowMetrics}>
                  <NavigationContainerNative>
                    <KeyboardAccessoryProvider>
                      <PersistorProvider>
                        <RootChoiceProvider>
                          <ErrorBoundary renderError={(retry) => <PageErrorBoundaryNative resetError={retry} />}>
                            <MiddlewareNetworkLoadingNative>
                              <MiddlewareVersionValidationNative>
                                <MiddlewareRequestCache />
                                <MiddlewareAmplitude />
                                <MiddlewareNotificationBadge />
                                <MiddlewareSentry />
                                <MiddlewareSettingGet />
                                <RootsNative />
                              </MiddlewareVersionValidationNative>
                            </MiddlewareNetworkLoadingNative>
                          </ErrorBoundary>
                        </RootChoiceProvider>
                      </PersistorProvider>
                    </KeyboardAccessoryProvider>
                  </NavigationContainerNative>
                  <PlatformLook />
                </SafeAreaProvider>
              </IntlProviderNative>
            </AppBackground>
          </ThemeProviderNative>
        </Provider>
      </TouchBoundary>
    </RequestCacheProvider>
  );
}
