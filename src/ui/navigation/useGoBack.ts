import { StackActions, useRoute } from '@react-navigation/native';
import { useNavigation } from './useNavigation';
import { useReplacePage } from './useReplacePage';

/**
 * Returns a function that leaves a page without content. It goes back, or, if a deep link opened the page, opens
 * `href`. Without `href` it opens the first page of the tab.
 */
export function useGoBack(fallbackHref?: string): () => void {
  const navigation = useNavigation();
  const replacePage = useReplacePage();
  const { path } = useRoute();

  return () => {
    if (!path && navigation.getState().routes.length > 1) navigation.goBack();
    else if (fallbackHref) replacePage(fallbackHref);
    else navigation.dispatch(StackActions.popToTop());
  };
}
