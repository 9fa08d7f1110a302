import type { ComponentType } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { PageWidthProvider } from './PageWidthProvider';

/** Gives a screen its own safe area and page width, known from its first draw on. */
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
