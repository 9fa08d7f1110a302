import type { ComponentType } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { PageWidthProvider } from './PageWidthProvider';

/** Provides a screen with its own safe area insets and page width, which are known on the first render. */
export function withSafeAreaProviders<Props extends object>(Screen: ComponentType<Props>) {
  return function WithSafeAreaProviders(props: Props) {
    return (
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <PageWidthProvider>
          <Screen {...props} />
        </PageWidthProvider>
      </SafeAreaProvider>
    );
  };
}
