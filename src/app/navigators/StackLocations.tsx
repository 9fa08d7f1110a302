import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useIntl } from 'react-intl';
import { screenOptionsLargeTitle } from '@/ui/navigation/screenOptions';
import { useNetworkColors } from '@/ui/theme/useNetworkColors';
import { NetworkBackground } from './NetworkBackground';
import { TabStack } from './TabStack';

/** Tab with the locations. Its first page has the network's colours, if they are set. */
export function StackLocations() {
  const network = useNetworkColors();
  const title = useIntl().formatMessage({ defaultMessage: 'Locations' });
  const homeOptions: NativeStackNavigationOptions = { ...screenOptionsLargeTitle, title };
  if (network)
    Object.assign(homeOptions, {
      headerBlurEffect: 'none',
      headerLargeTitleStyle: { color: network.text },
      headerStyle: { backgroundColor: network.top },
      headerTintColor: network.text,
    } satisfies NativeStackNavigationOptions);
  return <TabStack tab="TabLocations" homeOptions={homeOptions} HomeBackground={NetworkBackground} />;
}
