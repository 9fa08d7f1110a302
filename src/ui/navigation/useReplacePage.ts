import { useCloseScreen } from './useCloseScreen';
import { useNavigation } from './useNavigation';

/** Returns a function that opens a link and closes the current page. */
export function useReplacePage(): (href: string) => void {
  const navigation = useNavigation();
  const close = useCloseScreen(null);
  return (href) => {
    navigation.navigateHref({ href });
    close();
  };
}
