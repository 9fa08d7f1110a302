import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { findPage } from './findPage';

/**
 * Closes the screen that calls it, and no other: when it is closed already nothing happens,
 * and what was opened on top of it stays. Whoever came by a link from outside has seen nothing around it, and goes on
 * to the page of `hrefAfterLink`, mostly the first one of the same area; to none with null, where one has opened already.
 */
export function useCloseScreen(hrefAfterLink?: string | null): () => void {
  const navigation = useNavigation();
  const { key, path } = useRoute();

  return () => {
    const state = navigation.getState();
    const routes = state?.routes.filter((route) => route.key !== key) ?? [];
    if (!state || routes.length === 0 || routes.length === state.routes.length) return;
    const isOnTop = state.routes.at(-1)?.key === key;
    const href = hrefAfterLink === undefined && path ? getAreaHref(path) : hrefAfterLink;
    const next = path && isOnTop && href ? findPage(href) : undefined;
    const shown = next ? [...routes, { name: next.page, params: next.parameters }] : routes;
    navigation.dispatch(CommonActions.reset({ ...state, routes: shown, index: shown.length - 1 }));
  };
}

/** "/suite/organizations/harbor-pier/feed" for everything below it. */
const getAreaHref = (path: string): string | undefined =>
  /^\/suite\/organizations\/[^/?]+\/[^/?]+(?=\/)/.exec(path)?.[0];
