import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';
import { findPage } from './findPage';

/**
 * Returns a function that closes the current screen, but no screen that has opened on top of it. Does nothing if the
 * screen is closed already. If a deep link opened the screen, `fallbackHref` opens instead: by default the first page
 * of the same area, and with null nothing.
 */
export function useCloseScreen(fallbackHref?: string | null): () => void {
  const navigation = useNavigation();
  const { key, path } = useRoute();

  return () => {
    const state = navigation.getState();
    const routes = state?.routes.filter((route) => route.key !== key) ?? [];
    if (!state || routes.length === 0 || routes.length === state.routes.length) return;
    const isOnTop = state.routes.at(-1)?.key === key;
    const href = fallbackHref === undefined && path ? getAreaHref(path) : fallbackHref;
    const next = path && isOnTop && href ? findPage(href) : undefined;
    const shown = next ? [...routes, { name: next.page, params: next.parameters }] : routes;
    navigation.dispatch(CommonActions.reset({ ...state, routes: shown, index: shown.length - 1 }));
  };
}

/** Returns the first page of an area, for example "/suite/organizations/harbor-pier/feed" for all pages below it. */
const getAreaHref = (path: string): string | undefined =>
  /^\/suite\/organizations\/[^/?]+\/[^/?]+(?=\/)/.exec(path)?.[0];
