import { use } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { connectSession } from '@/data/api/session';
import { createStore } from '@/data/store/createStore';
import { startPersistor } from '@/data/store/persistor';
import { TouchBoundary } from '@/platform/crashReports';
import { ErrorBoundary } from '@/platform/crashReports/ErrorBoundary';
import { device } from '@/platform/device';
import { storage } from '@/platform/storage';
import { KeyboardAccessoryProvider } from '@/ui/inputs/KeyboardAccessoryProvider';
import { ThemeProviderNative } from '@/ui/theme/ThemeProviderNative';
import { createCrashReportStoreEnhancer } from './createCrashReportStoreEnhancer';
import { askNetworkAhead } from './gates/askNetwork';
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
import { PlatformLook } from './providers/PlatformLook';
import { RootsNative } from './roots/RootsNative';

const store = createStore([createCrashReportStoreEnhancer()]);
connectSession(store);
/** The stored state is back in the store. */
const restored = startPersistor(store, storage);
restored.then(() => askNetworkAhead(store));

/**
 * From outside in: what every screen relies on, then the gates that hold the screens back until the network's record is
 * there, then the screens. Nothing is drawn before the texts and the stored state are there: phones show until then what
 * they show of every app that starts.
 */
export function App() {
  // The first to wait for a promise begins anew with all that is around: here that is next to nothing.
  use(loadIntl(device.getTimezoneId()));
  const persistor = use(restored);
  return (
    <TouchBoundary>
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
                <PlatformLook />
              </SafeAreaProvider>
            </IntlProviderNative>
          </AppBackground>
        </ThemeProviderNative>
      </Provider>
    </TouchBoundary>
  );
}
