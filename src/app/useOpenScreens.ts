import type { NavigationContainerRefWithCurrent, NavigationState, ParamListBase } from '@react-navigation/native';
import { noteScreens } from '@/data/api/intentions';

/** Returns a function that reports which screens are open, so that results of requests are shown on the right one. */
export const useOpenScreens = (navigation: NavigationContainerRefWithCurrent<ParamListBase>) => () => {
  const [state, top] = [navigation.getRootState(), navigation.getCurrentRoute()];
  if (state && top) noteScreens([...listKeys(state), top.key]);
};

const listKeys = ({ routes }: Pick<NavigationState, 'routes'>): string[] =>
  routes.flatMap((route) => [route.key, ...(route.state ? listKeys(route.state as NavigationState) : [])]);
