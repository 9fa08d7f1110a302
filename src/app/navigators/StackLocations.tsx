import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useIntl } from 'react-intl';
import { useSelectorNetwork } from '@/data/selectors/network';
import { screenOptionsLargeTitle } from '@/ui/navigation/screenOptions';
import { NetworkBackground } from './NetworkBackground';
import { TabStack } from './TabStack';

/** The first page shows in the colours of the network, when it has chosen both. */
export function StackLocations() {
  const { themeBackgroundColorTop: top, themeBackgroundColorBottom: bottom } = useSelectorNetwork();
  const title = useIntl().formatMessage({ defaultMessage: 'Locations' });
  const homeOptions: NativeStackNavigationOptions = { ...screenOptionsLargeTitle, title };
  if (top && bottom)
    Object.assign(homeOptions, {
      headerBlurEffect: 'none',
      headerLargeTitleStyle: { color: '#fff' },
      headerStyle: { backgroundColor: top },
      headerTintColor: '#fff',
    } satisfies NativeStackNavigationOptions);
  return <TabStack tab="TabLocations" homeOptions={homeOptions} HomeBackground={NetworkBackground} />;
}
