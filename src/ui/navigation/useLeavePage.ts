import { StackActions, useRoute } from '@react-navigation/native';
import { useNavigation } from './useNavigation';
import { useReplacePage } from './useReplacePage';

/**
 * Leaves a page that has nothing to show: for the one before it, or, where somebody came by a link from outside, for the
 * page of `href`; without it for the first one of the tab.
 */
export function useLeavePage(href?: string): () => void {
  const navigation = useNavigation();
  const replacePage = useReplacePage();
  const { path } = useRoute();

  return () => {
    if (!path && navigation.getState().routes.length > 1) navigation.goBack();
    else if (href) replacePage(href);
    else navigation.dispatch(StackActions.popToTop());
  };
}
