import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useSelectorNetwork } from '@/data/selectors/network';
import { NetworkBackground } from './NetworkBackground';
import { TabStack } from './TabStack';

/** The first page shows in the colours of the network, when it has chosen both. */
export function StackLocations() {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  const homeOptions: NativeStackNavigationOptions = { headerLargeTitleEnabled: true };
  if (top && bottom)
    Object.assign(homeOptions, {
      headerBlurEffect: 'none',
      headerLargeStyle: { backgroundColor: 'transparent' },
      headerLargeTitleStyle: { color: '#fff' },
      headerStyle: { backgroundColor: top },
      headerTintColor: '#fff',
    } satisfies NativeStackNavigationOptions);
  return <TabStack tab="TabLocations" homeOptions={homeOptions} HomeBackground={NetworkBackground} />;
}
