import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';

/**
 * Closes the screen that calls it, and no other: when it is closed already nothing happens,
 * and what was opened on top of it stays.
 */
export function useCloseScreen(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();

  return () => {
    const state = navigation.getState();
    const routes = state?.routes.filter((route) => route.key !== key) ?? [];
    if (!state || routes.length === 0 || routes.length === state.routes.length) return;
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
  };
}
