import { StatusBar } from 'expo-status-bar';
import { RootStack } from '@/app/navigators/RootStack';
import { PageWidthProvider } from '@/ui/pages/PageWidthProvider';

/** The normal app. What runs only here, and stops when the device turns into a kiosk, is mounted here. */
export function RootDefaultNative() {
  return (
    <PageWidthProvider>
      <StatusBar style="auto" />
      <RootStack />
    </PageWidthProvider>
  );
}
