import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { findPage } from './findPage';

/**
 * Closes the screen that calls it, and no other: when it is closed already nothing happens,
 * and what was opened on top of it stays. Whoever came by a link from outside has seen nothing around it, and goes on
 * to the page of `hrefAfterLink`.
 */
export function useCloseScreen(hrefAfterLink?: string): () => void {
  const navigation = useNavigation();
  const { key, path } = useRoute();

  return () => {
    const state = navigation.getState();
    const routes = state?.routes.filter((route) => route.key !== key) ?? [];
    if (!state || routes.length === 0 || routes.length === state.routes.length) return;
    const next = path !== undefined && hrefAfterLink ? findPage(hrefAfterLink) : undefined;
    const shown = next ? [...routes, { name: next.page, params: next.parameters }] : routes;
    navigation.dispatch(CommonActions.reset({ ...state, routes: shown, index: shown.length - 1 }));
  };
}
