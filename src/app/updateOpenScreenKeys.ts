import type { NavigationContainerRefWithCurrent, NavigationState, ParamListBase } from '@react-navigation/native';
import { setOpenScreens } from '@/data/api/unconfirmedRequests';

/** Reports which screens are open, so that results of requests are shown on the right one. */
export function updateOpenScreenKeys(navigation: NavigationContainerRefWithCurrent<ParamListBase>) {
  const [state, top] = [navigation.getRootState(), navigation.getCurrentRoute()];
  if (state && top) setOpenScreens([...getRouteKeys(state), top.key]);
}

const getRouteKeys = ({ routes }: Pick<NavigationState, 'routes'>): string[] =>
  routes.flatMap((route) => [route.key, ...(route.state ? getRouteKeys(route.state as NavigationState) : [])]);
