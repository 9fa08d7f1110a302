import { useCloseScreen } from './useCloseScreen';
import { useNavigation } from './useNavigation';

/** Follows a link to the page that takes the place of the one around. */
export function useReplacePage(): (href: string) => void {
  const navigation = useNavigation();
  const close = useCloseScreen(null);
  return (href) => {
    navigation.navigateHref({ href });
    close();
  };
}
