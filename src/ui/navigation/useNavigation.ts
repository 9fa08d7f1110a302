import { useNavigation as useLibraryNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type LinkRequest, navigateHref } from './navigateHref';

/**
 * The handle of the screen around. Pages open by their link (`navigateHref`), modal screens by name and parameters
 * (`navigate`).
 */
export function useNavigation() {
  const navigation = useLibraryNavigation<NativeStackNavigationProp<ReactNavigation.RootParamList>>();
  return {
    ...navigation,
    navigateHref: (request: Omit<LinkRequest, 'navigation'>) => navigateHref({ ...request, navigation }),
  };
}
